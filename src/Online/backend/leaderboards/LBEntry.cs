namespace Brevix;

/// A player's place on a leaderboard.
public sealed class LBEntry
{
    public BXUser? user;

    /// The place among all players, and among the user's friends; 0 when unknown.
    public ulong rank, rank_friends;
    public double score;

    /// How many places the player has moved; null for players without a score.
    public long? pos_delta;
}
