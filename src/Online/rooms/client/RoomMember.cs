namespace Kestrova;

/// A member of a room. Computer players exist only in each client's copy of it.
public sealed class RoomMember(int number, string nick, bool isLocal, RoomValues values)
{
    public int Number => number;
    public string Nick => nick;
    public bool IsLocal => isLocal;
    public RoomValues Values => values;

    /// True for a computer player, whom the server doesn't know.
    public bool IsVirtual { get; init; }

    /// True while the member has lost their connection.
    public bool IsInactive { get; set; }

    /// True if the member has returned after a loss of their connection.
    public bool HasRejoined { get; set; }
}
