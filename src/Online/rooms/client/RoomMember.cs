namespace Kestrova;

/// Somebody in a room. Those whom the game plays exist only in each client's copy of it.
public sealed class RoomMember(int number, string nick, bool isLocal, RoomValues values)
{
    public int Number => number;
    public string Nick => nick;
    public bool IsLocal => isLocal;
    public RoomValues Values => values;

    /// The game plays him, the server knows nothing of him.
    public bool IsVirtual { get; init; }

    /// Lost for the moment.
    public bool IsInactive { get; set; }

    /// He was lost before.
    public bool HasRejoined { get; set; }
}
