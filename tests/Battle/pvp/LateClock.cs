namespace Kestrova.Tests;

/// The clock of a machine that is behind the services.
sealed class LateClock(TimeProvider time) : TimeProvider
{
    public TimeSpan Delay;

    public override long TimestampFrequency => time.TimestampFrequency;

    public override long GetTimestamp() => time.GetTimestamp() - Delay.Ticks;
}
