using System.Threading.RateLimiting;

namespace Services;

/// So much of something at once for each address: whoever wants more waits for himself, and nobody else for him.
public sealed class AddressLimiter(int atOnce, int mostWaiting)
{
    readonly PartitionedRateLimiter<string> limiter = PartitionedRateLimiter.Create<string, string>(address =>
        RateLimitPartition.GetConcurrencyLimiter(address, _ => new() { PermitLimit = atOnce, QueueLimit = mostWaiting }));

    /// Held until it is disposed of.
    public async Task<IDisposable> Take(string address, CancellationToken end = default) =>
        await limiter.AcquireAsync(address, 1, end) is { IsAcquired: true } turn ? turn : throw Refusal.Limit("Too much at once. Wait a minute.");

    /// Nothing when all are taken.
    public IDisposable? TryTake(string address) => limiter.AttemptAcquire(address) is { IsAcquired: true } turn ? turn : null;
}
