namespace Services;

/// The games that use this program. Each keeps a request open for as long as it lives, however it ends.
public sealed class Games(TimeProvider time)
{
    public const string Path = "stay";

    /// Every other program that may sit at this port answers without it.
    public const string Header = "Kestrova-Services";

    static readonly TimeSpan patience = TimeSpan.FromMinutes(2);

    int here;
    long leftAt = time.GetTimestamp();

    public void Map(WebApplication app) => app.MapGet("/" + Path, async http =>
    {
        Interlocked.Increment(ref here);
        try
        {
            http.Response.Headers[Header] = typeof(Games).Assembly.GetName().Version!.ToString();
            await http.Response.Body.FlushAsync();
            await Task.Delay(Timeout.Infinite, CancellationTokenSource.CreateLinkedTokenSource(
                http.RequestAborted, app.Lifetime.ApplicationStopping).Token).ContinueWith(_ => { });
        }
        finally
        {
            Interlocked.Exchange(ref leftAt, time.GetTimestamp());
            Interlocked.Decrement(ref here);
        }
    });

    /// Ends when nobody has been here for a while.
    public Task AllGone => Task.Run(async () =>
    {
        while (Volatile.Read(ref here) > 0 || time.GetElapsedTime(Interlocked.Read(ref leftAt)) < patience)
            await Task.Delay(TimeSpan.FromSeconds(1));
    });
}
