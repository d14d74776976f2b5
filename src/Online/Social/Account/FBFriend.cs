namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. A friend of the player's Zuvez account. <paramref name="installed"/> says whether
/// they play this game; <paramref name="picUrl"/> is an address or the name of an emblem.
/// </summary>
public sealed record FBFriend(string id, string name, bool installed, string picUrl)
{
    /// <summary>The friend's best score; 0 until it is known.</summary>
    public int score { get; internal set; }
}
