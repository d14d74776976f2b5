namespace Services;

/// What takes long is done beside the store, and never on all cores.
public sealed class HeavyWork(int mostWaiting, int atOnce = 2)
{
    readonly SemaphoreSlim places = new(mostWaiting + atOnce), turn = new(atOnce);
    readonly AddressLimiter own = new(atOnce - 1, mostWaiting);

    /// One address leaves a turn to the others.
    public async Task<T> DoFor<T>(string address, Func<T> work)
    {
        using var ownTurn = await own.Take(address);
        return await Do(work);
    }

    /// Throws when too many are waiting already.
    public async Task<T> Do<T>(Func<T> work)
    {
        if (!places.Wait(0))
            throw Refusal.Limit("Too often. Wait a minute.");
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
