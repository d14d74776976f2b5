namespace Kestrova;

/// How a room is to be that this client may open.
public sealed record RoomOptions(int MaxPlayers, bool IsVisible, int PlayerTtl, int EmptyRoomTtl, RoomValues Values)
{
    public (string, object?)[] Fields =>
        [("max", MaxPlayers), ("visible", IsVisible), ("hold", PlayerTtl), ("empty", EmptyRoomTtl), ("p", Values.Written())];
}
