namespace Brevix;

/// One page of a leaderboard.
public sealed class BXLeaderboard
{
    public string? lb_id;

    /// The type that was asked for; null when the board is named by its field.
    public LBType? type;
    public string? field;
    public List<LBEntry> entries = [];

    /// Number and total score of all entries on the board, not only of this page; -1 when unknown.
    public long total_entries = -1;
    public double total_score = -1;
}
