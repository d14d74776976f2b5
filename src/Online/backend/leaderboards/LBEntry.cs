namespace Brevix;

/// Where somebody stands on a board.
public sealed class LBEntry
{
    public BXUser? user;

    /// Among all, and among the user's friends; 0 when unknown.
    public ulong rank, rank_friends;
    public double score;

    /// By how many places he has moved. Unset for who hasn't played.
    public long? pos_delta;
}
