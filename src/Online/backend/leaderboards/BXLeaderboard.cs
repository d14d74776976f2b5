namespace Brevix;

/// A page of a board.
public sealed class BXLeaderboard
{
    public string? lb_id;

    /// What it was asked by; unset when the board has a field of its own.
    public LBType? type;
    public string? field;
    public List<LBEntry> entries = [];

    /// Of the whole board; -1 when unknown.
    public long total_entries = -1;
    public double total_score = -1;
}
