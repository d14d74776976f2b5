namespace Kestrova.Tests;

/// <summary>The clock of a machine that is behind the services.</summary>
sealed class LateClock(TimeProvider time) : TimeProvider
{
    public TimeSpan Delay;

    public override long TimestampFrequency => time.TimestampFrequency;

    public override long GetTimestamp() => time.GetTimestamp() - Delay.Ticks;
}
