namespace Kestrova;

/// A friend of the player's Zuvez account. He may play this game, too; his picture is an address or the name of an emblem.
public sealed record FBFriend(string id, string name, bool installed, string picUrl)
{
    /// His best one; 0 until it is known.
    public int score { get; internal set; }
}
