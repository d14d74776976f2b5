namespace Brevix;

/// <summary>One page of a leaderboard.</summary>
public sealed class BXLeaderboard
{
    public string? lb_id;

    /// <summary>The type that was asked for. When it is null, <see cref="field"/> names the score that the board ranks.</summary>
    public LBType? type;

    /// <summary>The name of the score by which the board ranks players; null when <see cref="type"/> says it.</summary>
    public string? field;
    public List<LBEntry> entries = [];

    /// <summary>The number of all entries on the board, not only of this page; -1 when unknown.</summary>
    public long total_entries = -1;

    /// <summary>The sum of all scores on the board, not only of this page; -1 when unknown.</summary>
    public double total_score = -1;
}
