namespace Kestrova;

/// <summary>A member of a room. Computer players exist only in each client's copy of it.</summary>
public sealed class RoomMember(int number, string nick, bool isLocal, RoomValues values)
{
    public int Number => number;
    public string Nick => nick;
    public bool IsLocal => isLocal;
    public RoomValues Values => values;

    /// <summary>True for a computer player, whom the server doesn't know.</summary>
    public bool IsBot { get; init; }

    /// <summary>True while the member has lost their connection.</summary>
    public bool IsInactive { get; set; }

    /// <summary>True if the member has returned after a loss of their connection.</summary>
    public bool HasRejoined { get; set; }
}
