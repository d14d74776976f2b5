namespace Services;

/// <summary>Counts the games that use this program. Each game keeps a request open while it runs, so that a crashed game is noticed, too.</summary>
public sealed class ConnectedGames(TimeProvider time)
{
    public const string Path = "stay";

    /// <summary>The reply's header by which games recognise the services: another program may answer at the same port.</summary>
    public const string Header = "Kestrova-Services";

    static readonly TimeSpan idleTimeout = TimeSpan.FromMinutes(2);

    int count;
    long leftAt = time.GetTimestamp();

    public void Map(WebApplication app) => app.MapGet("/" + Path, async http =>
    {
        if (!Endpoints.MayStayOpen(http))
        {
            http.Abort();
            return;
        }

        Interlocked.Increment(ref count);
        try
        {
            http.Response.Headers[Header] = typeof(ConnectedGames).Assembly.GetName().Version!.ToString();
            await http.Response.Body.FlushAsync();
            using var end = CancellationTokenSource.CreateLinkedTokenSource(http.RequestAborted, app.Lifetime.ApplicationStopping);
            await Task.Delay(Timeout.Infinite, end.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
        finally
        {
            Interlocked.Exchange(ref leftAt, time.GetTimestamp());
            Interlocked.Decrement(ref count);
        }
    });

    /// <summary>Waits until no game has been here for <see cref="idleTimeout"/>.</summary>
    public Task WaitUntilAllGone() => Task.Run(async () =>
    {
        while (Volatile.Read(ref count) > 0 || time.GetElapsedTime(Interlocked.Read(ref leftAt)) < idleTimeout)
            await Task.Delay(TimeSpan.FromSeconds(1));
    });
}
