using System.Threading.RateLimiting;

namespace Services;

/// Whoever asks for much at once waits for himself, and nobody else for him.
public sealed class Turns
{
    const int AtOnce = 32, MostWaiting = 1000;

    readonly PartitionedRateLimiter<string> limiter = PartitionedRateLimiter.Create<string, string>(address =>
        RateLimitPartition.GetConcurrencyLimiter(address, _ => new() { PermitLimit = AtOnce, QueueLimit = MostWaiting }));

    /// Held until it is disposed of.
    public async Task<IDisposable> Take(string address, CancellationToken end = default) =>
        await limiter.AcquireAsync(address, 1, end) is { IsAcquired: true } turn ? turn : throw Refusal.Limit("Too much at once. Wait a minute.");
}
