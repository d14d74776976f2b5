namespace Services;

/// The time that all rooms of this program share.
public sealed class RoomClock(TimeProvider time, int start)
{
    readonly long begun = time.GetTimestamp();

    /// Milliseconds since the start, for the services' own timeouts.
    public long Ticks => (long)time.GetElapsedTime(begun).TotalMilliseconds;

    /// Milliseconds as players are told them. After the largest number follows the smallest, below zero; games expect that.
    public int Now => unchecked((int)(start + Ticks));
}
