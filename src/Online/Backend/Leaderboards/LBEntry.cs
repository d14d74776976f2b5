namespace Brevix;

/// <summary>A player's place on a leaderboard.</summary>
public sealed class LBEntry
{
    public BXUser? user;

    /// <summary>The place among all players; 0 when unknown.</summary>
    public ulong rank;

    /// <summary>The place among the user's friends; 0 when unknown.</summary>
    public ulong rank_friends;
    public double score;

    /// <summary>How many places the player has moved up, negative for down; null for players without a score.</summary>
    public long? pos_delta;
}
