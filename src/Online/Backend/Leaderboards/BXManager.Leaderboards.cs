namespace Brevix;

using Fields = IReadOnlyDictionary<string, string>;

public sealed partial class BXManager
{
    /// <summary>Fetches a page of a board. <paramref name="extra_params"/> filters its entries, here and in the methods below.</summary>
    public static void FetchGlobalLeaderboards(LBType? type, long start = 0, long limit = 100, string? lb_id = null,
        Fields? extra_params = null, string? TAG = null) =>
        AddPage(BXRequest.Get($"leaderboards", TAG), type, start, limit, lb_id, extra_params)
            .Send(Events.Leaderboards.OnGlobalLBFailed, reply =>
            {
                var page = new BoardReply(reply, lb_id, type).ReadPage("all");
                return () => Events.Leaderboards.OnGlobalLBRetrieved.Raise(page, TAG);
            });

    /// <summary>
    /// Fetches a page of one board, the user's own entry there, and the entries of the user's friends. <paramref name="lb_id"/> or
    /// <paramref name="type"/> chooses the board.
    /// </summary>
    public static void FetchUserLeaderboards(BXUser user, LBType? type, long start = 0, long limit = 100, string? lb_id = null,
        Fields? extra_params = null, string? TAG = null) =>
        AddPage(BXRequest.Get($"leaderboards/user/{user}", TAG), type, start, limit, lb_id, extra_params)
            .Send(Events.Leaderboards.OnUserLBFailed, reply =>
            {
                var board = new BoardReply(reply, lb_id, type);
                var ownEntry = board.ReadUserEntry(user);
                var all = board.ReadPage("global");
                var friends = board.ReadPage("friends");
                return () => Events.Leaderboards.OnUserLBRetrieved.Raise(ownEntry, all, friends, TAG);
            });

    static BXRequest AddPage(BXRequest request, LBType? type, long start, long limit, string? lb_id, Fields? extra) =>
        request.Add("type", type)
            .Add("start", start)
            .Add("limit", limit)
            .Add("lb_id", lb_id)
            .AddEach(extra);

    public static void FetchUserLBEntry(BXUser user, string lb_id, Fields? extra_params = null, string? TAG = null) =>
        BXRequest.Get($"leaderboards/user/{user}/{lb_id}/entry", TAG)
            .AddEach(extra_params)
            .Send(Events.Leaderboards.OnUserLBEntryFailed, reply =>
            {
                var ownEntry = BoardReply.ReadUserEntry(user, reply.Get<JsonMap>("you"), "score");
                var entries = reply.Find("total_entries", -1L);
                var score = reply.Find("total_score", -1.0);
                return () => Events.Leaderboards.OnUserLBEntryRetrieved.Raise(ownEntry, entries, score, lb_id, TAG);
            });

    /// <summary>
    /// Fetches the top of the board and the entries around the user. <paramref name="limit"/> is the most entries around the user, the user's own
    /// included; the top doesn't count. <paramref name="higher_count"/> and <paramref name="lower_count"/> say how many of them are above and below the
    /// user; where one is -1, the server decides.
    /// </summary>
    public static void FetchUserLBNearbyEntries(BXUser user, string lb_id, long top_count = 10, long limit = 5,
        long higher_count = -1, long lower_count = -1, Fields? extra_params = null, string? TAG = null) =>
        BXRequest.Get($"leaderboards/user/{user}/{lb_id}/nearby", TAG)
            .Add("limit", limit)
            .Add("top", top_count)
            .Add("higher", higher_count == -1 ? null : higher_count)
            .Add("lower", lower_count == -1 ? null : lower_count)
            .AddEach(extra_params)
            .Send(Events.Leaderboards.OnUserLBNearbyEntriesFailed, reply =>
            {
                var board = new BoardReply(reply, lb_id);
                var ownEntry = board.ReadUserEntry(user);
                var nearby = board.ReadPage("global");
                var top = board.ReadPage("top");
                return () => Events.Leaderboards.OnUserLBNearbyEntriesRetrieved.Raise(ownEntry, nearby, top, TAG);
            });
}
