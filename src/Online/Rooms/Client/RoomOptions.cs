namespace Kestrova;

/// <summary>The settings of a room that this client may create.</summary>
public sealed record RoomOptions(int MaxPlayers, bool IsVisible, int PlayerTtl, int EmptyRoomTtl, RoomValues Values)
{
    public (string, object?)[] Fields =>
        [("max", MaxPlayers), ("visible", IsVisible), ("hold", PlayerTtl), ("empty", EmptyRoomTtl), ("p", Values.ToJsonMap())];
}
