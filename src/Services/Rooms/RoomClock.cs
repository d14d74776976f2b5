namespace Services;

/// <summary>The time that all rooms of this program share.</summary>
public sealed class RoomClock(TimeProvider time, int initialSharedTimeMs)
{
    readonly long begun = time.GetTimestamp();

    /// <summary>Milliseconds since the start, for the services' own timeouts.</summary>
    public long ElapsedMs => (long)time.GetElapsedTime(begun).TotalMilliseconds;

    /// <summary>Milliseconds as players are told them. The number overflows to below zero, as games expect.</summary>
    public int SharedTimeMs => unchecked((int)(initialSharedTimeMs + ElapsedMs));
}
