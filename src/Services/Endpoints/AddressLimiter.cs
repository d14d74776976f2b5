using System.Threading.RateLimiting;

namespace Services;

/// <summary>Limits what each address does at once. What exceeds the limit waits in the address's own queue and holds up no other address.</summary>
public sealed class AddressLimiter(int maxConcurrent, int maxWaiting)
{
    readonly PartitionedRateLimiter<string> limiter = PartitionedRateLimiter.Create<string, string>(address =>
        RateLimitPartition.GetConcurrencyLimiter(address, _ => new() { PermitLimit = maxConcurrent, QueueLimit = maxWaiting }));

    /// <summary>Waits for a turn, which is held until it is disposed of. Throws a Refusal when too many wait already.</summary>
    public async Task<IDisposable> WaitForTurn(string address, CancellationToken end = default) =>
        await limiter.AcquireAsync(address, 1, end) is { IsAcquired: true } turn
            ? turn
            : throw Refusal.Limit("Too much at once. Wait a minute.");

    /// <summary>Takes a turn without waiting. Null when all are taken.</summary>
    public IDisposable? TryTake(string address) => limiter.AttemptAcquire(address) is { IsAcquired: true } turn ? turn : null;
}
