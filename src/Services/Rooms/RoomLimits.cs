namespace Services;

/// <summary>Bytes that a room may keep: of its own values, of events for newcomers, and of each player's values. Together, they must fit into a newcomer's queue.</summary>
sealed record RoomLimits(int ValueBytes, int EventBytes, int PlayerBytes)
{
    public static readonly RoomLimits Usual = new(32 << 10, 32 << 10, 16 << 10);

    /// <summary>Slightly more than matches need. It holds while all rooms together keep too much.</summary>
    public static readonly RoomLimits Tight = new(20 << 10, 4 << 10, 5 << 10);
}
