namespace Kestrova;

/// <summary>A clock that moves only when it is told to, for games that run faster than real time.</summary>
public sealed class MovableClock : TimeProvider
{
    long ticks = DateTime.UtcNow.Ticks;

    public override DateTimeOffset GetUtcNow() => new(GetTimestamp(), TimeSpan.Zero);
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override long GetTimestamp() => Interlocked.Read(ref ticks);
    public void Move(TimeSpan span) => Interlocked.Add(ref ticks, span.Ticks);
}
