namespace Services;

/// Does work that takes long, before the store is asked. Half of the cores are left to small requests.
public sealed class HeavyWork(int mostWaiting, int atOnce)
{
    public HeavyWork(int mostWaiting) : this(mostWaiting, Math.Max(2, Environment.ProcessorCount / 2)) { }

    readonly SemaphoreSlim places = new(mostWaiting + atOnce), turn = new(atOnce);
    readonly AddressLimiter own = new(atOnce - 1, mostWaiting);

    /// Does work for one address, which always leaves a turn to the others.
    public async Task<T> DoFor<T>(string address, Func<T> work)
    {
        using var ownTurn = await own.Take(address);
        return await Do(work);
    }

    /// Throws a Refusal when too many wait already.
    public async Task<T> Do<T>(Func<T> work)
    {
        if (!places.Wait(0))
            throw Refusal.Limit("The services are busy. Wait a minute.");
        try
        {
            await turn.WaitAsync();
            try
            {
                return await Task.Run(work);
            }
            finally
            {
                turn.Release();
            }
        }
        finally
        {
            places.Release();
        }
    }
}
