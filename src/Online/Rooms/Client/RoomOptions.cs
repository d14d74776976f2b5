namespace Kestrova;

/// <summary>
/// The settings of a room that this client may create. <paramref name="PlayerTtl"/> is how long the place of a disconnected player is held, and
/// <paramref name="EmptyRoomTtl"/> how long the room stays without players, both in milliseconds.
/// </summary>
public sealed record RoomOptions(int MaxPlayers, bool IsVisible, int PlayerTtl, int EmptyRoomTtl, RoomValues Values)
{
    public (string, object?)[] Fields =>
        [("max", MaxPlayers), ("visible", IsVisible), ("hold", PlayerTtl), ("empty", EmptyRoomTtl), ("p", Values.ToJsonMap())];
}
