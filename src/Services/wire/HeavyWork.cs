namespace Services;

/// Does work that takes long, before the store is asked. Half of the cores are left to small requests.
public sealed class HeavyWork(int mostWaiting, int atOnce)
{
    public HeavyWork(int mostWaiting) : this(mostWaiting, Math.Max(2, Environment.ProcessorCount / 2)) { }

    readonly AddressLimiter all = new(atOnce, mostWaiting), own = new(atOnce - 1, mostWaiting);

    /// Does work for one address, which always leaves a turn to the others.
    public async Task<T> DoFor<T>(string address, Func<T> work)
    {
        using var turn = await own.Take(address);
        return await Do(work);
    }

    public async Task<T> Do<T>(Func<T> work)
    {
        using var turn = await all.Take("");
        return await Task.Run(work);
    }
}
