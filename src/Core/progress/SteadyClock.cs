namespace Kestrova;

/// Seconds since 1970, read once: from then on only the time that passes moves it, whatever happens to the device's clock.
sealed class SteadyClock
{
    readonly double start = Math.Floor(ServerTime.RealTime);
    readonly long startedAt = Time.RealMillis;

    public double Now => start + (Time.RealMillis - startedAt) / 1000.0;
}
