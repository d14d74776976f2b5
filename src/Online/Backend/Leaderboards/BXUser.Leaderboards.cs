namespace Brevix;

using Fields = IReadOnlyDictionary<string, string>;

public sealed partial class BXUser
{
    /// <summary>
    /// Fetches a page of one board, the user's own entry there, and the entries of the user's friends. <paramref name="lb_id"/> or
    /// <paramref name="type"/> chooses the board.
    /// </summary>
    public void FetchLeaderboards(LBType? type = null, long start = 0, long limit = 100, string? lb_id = null,
        Fields? extra_params = null, string? TAG = null) =>
        BXManager.FetchUserLeaderboards(this, type, start, limit, lb_id, extra_params, TAG);

    public void FetchMyLBEntry(string lb_id, Fields? extra_params = null, string? TAG = null) =>
        BXManager.FetchUserLBEntry(this, lb_id, extra_params, TAG);

    /// <summary>Fetches the top of a board, and at most <paramref name="limit"/> entries around the user, the user's own included.</summary>
    public void FetchMyLBNearbyEntries(string lb_id, long top_count = 10, long limit = 5, long higher_count = -1,
        long lower_count = -1, Fields? extra_params = null, string? TAG = null) =>
        BXManager.FetchUserLBNearbyEntries(this, lb_id, top_count, limit, higher_count, lower_count, extra_params, TAG);
}
