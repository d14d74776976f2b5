namespace Services;

/// The time that all rooms of this program share.
public sealed class RoomClock(TimeProvider time, int start)
{
    readonly long begun = time.GetTimestamp();

    /// Milliseconds for our own waits.
    public long Ticks => (long)time.GetElapsedTime(begun).TotalMilliseconds;

    /// As players are told it. It begins again below zero after its largest number, and they expect that.
    public int Now => unchecked((int)(start + Ticks));
}
