using System.Diagnostics;

namespace Kestrova.Benchmarks.Online;

/// <summary>The line by which all attackers together reach the services. On this machine, nothing else would stop them from sending more.</summary>
sealed class Bandwidth(double bytesPerSecond)
{
    readonly Lock gate = new();
    readonly Stopwatch clock = Stopwatch.StartNew();
    TimeSpan freeAt;

    /// <summary>Waits until so many bytes would have been sent.</summary>
    public Task Take(int bytes, CancellationToken end)
    {
        lock (gate)
        {
            var now = clock.Elapsed;
            freeAt = (freeAt > now ? freeAt : now) + TimeSpan.FromSeconds(bytes / bytesPerSecond);
            return Task.Delay(freeAt - now, end);
        }
    }
}
