using Brevix;

namespace Kestrova;

/// <summary>The boards of leagues. 'extra_params' filters their entries.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>The number of best entries to fetch when the caller names no numbers.</summary>
    const int DefaultTopCount = 10;

    /// <summary>The number of entries around the player to fetch when the caller names no numbers.</summary>
    const int DefaultNearbyCount = 5;

    /// <summary>The last board that was read; each reply makes a new object.</summary>
    public HV_GameScores? GameScores { get; private set; }

    /// <summary>The player's entry that was fetched last.</summary>
    public HV_GameScore? MyGameScore { get; private set; }

    partial void SubscribeToLeaderboards()
    {
        Subscribe(Events.Leaderboards.OnUserLBRetrieved, (ownEntry, all, friends, tag) =>
            OnBoard(ownEntry, all, friends, scores => scores.friends, OnGetGameScoresSuccessEvent, tag));
        Subscribe(Events.Leaderboards.OnUserLBNearbyEntriesRetrieved, (ownEntry, nearby, top, tag) =>
            OnBoard(ownEntry, top, nearby, scores => scores.nearBy, OnGetNearByGameScoresSuccessEvent, tag));
        Subscribe(Events.Leaderboards.OnGlobalLBRetrieved, OnGlobalBoard);
        Subscribe(Events.Leaderboards.OnUserLBEntryRetrieved, OnOwnEntry);
        Relay(Events.Leaderboards.OnUserLBFailed, OnGetGameScoresFailureEvent);
        Relay(Events.Leaderboards.OnUserLBNearbyEntriesFailed, OnGetNearByGameScoresFailureEvent);
        Relay(Events.Leaderboards.OnGlobalLBFailed, OnGetGlobalGameScoresFailureEvent);
        Relay(Events.Leaderboards.OnUserLBEntryFailed, OnGetMyGameScoreFailureEvent);
        Subscribe(Events.Leaderboards.OnGlobalLBFailed, OnRankForRewardsFailed);
        Subscribe(Events.Leaderboards.OnUserLBEntryFailed, OnRankForRewardsFailed);
    }

    /// <summary>An address needs some text in place of a missing id.</summary>
    static string ToPathId(string id) => id == "" ? "null" : id;

    /// <summary>Fetches <paramref name="max"/> entries after the first <paramref name="start"/> ones, the player's place, and their friends.</summary>
    public void GetGameScores(string leaderboardId, int max, Dictionary<string, string>? extra_params, string? tag, long start = 0)
    {
        if (isPlayerValid && CurrentPlayerUser is { } user && InitialCheck(tag))
            user.FetchLeaderboards(type: null, start, max, ToPathId(leaderboardId), extra_params, tag);
    }

    /// <summary>
    /// Fetches a board's best entries. On a board of clans, the player's clan is looked for among them. Only for members of clans. False when no
    /// request was sent.
    /// </summary>
    public bool GetGlobalGameScores(string leaderboardId, int max, Dictionary<string, string>? extra_params, string? tag)
    {
        if (!isPlayerValid || !player!.HasJoinedClan || !InitialCheck(tag))
            return false;

        BXManager.FetchGlobalLeaderboards(type: null, start: 0, max, ToPathId(leaderboardId), extra_params, tag);
        return true;
    }

    /// <summary>Fetches the best entries, and as many above and below the player as these numbers say.</summary>
    public void GetNearByGameScores(string leaderboardId, int top, int higher, int lower, Dictionary<string, string>? extra_params, string? tag)
    {
        if (!isPlayerValid || CurrentPlayerUser is not { } user || !InitialCheck(tag))
            return;

        var neighbourCount = Math.Max(higher, 0) + Math.Max(lower, 0);
        var limit = neighbourCount + 1;   // with the player
        if (neighbourCount == 0)
        {
            // -1 leaves the number to the server.
            higher = -1;
            lower = -1;
            limit = 0;
        }

        if (top == 0 && neighbourCount == 0)
        {
            top = DefaultTopCount;
            limit = DefaultNearbyCount;
        }

        user.FetchMyLBNearbyEntries(ToPathId(leaderboardId), top, limit, higher, lower, extra_params, tag);
    }

    /// <summary>Fetches only the player's own place. False when no request was sent.</summary>
    public bool GetMyGameScores(string leaderboardId, Dictionary<string, string>? extra_params, string? tag)
    {
        if (!isPlayerValid || CurrentPlayerUser is not { } user || !InitialCheck(tag))
            return false;

        user.FetchMyLBEntry(ToPathId(leaderboardId), extra_params, tag);
        return true;
    }

    /// <summary>Copies the board's entries, and the others that came with them.</summary>
    void OnBoard(LBEntry ownEntry, BXLeaderboard board, BXLeaderboard others, Func<HV_GameScores, List<HV_GameScore>> getOtherScores,
        Signal<HV_GameScores, string?> signal, string? tag)
    {
        GameScores = CreateScores(board, others);
        GameScores.PopulateYou(ownEntry, board.total_entries, board.total_score);
        GameScores.Populate(GameScores.global, board);
        GameScores.Populate(getOtherScores(GameScores), others);
        OnSuccess(board, tag);
        if (isPlayerValid)
            signal.Raise(GameScores, tag);
    }

    /// <summary>Makes the record of a board. Its league keeps the record, too, unless the page begins below the first place.</summary>
    HV_GameScores CreateScores(BXLeaderboard board, BXLeaderboard? others = null)
    {
        var scores = new HV_GameScores
        {
            id = board.lb_id ?? others?.lb_id ?? "", totalEntries = board.total_entries, totalScore = board.total_score,
        };
        if (player?.leagues.GetLeaderboardConfig(scores.id) is { } config)
        {
            config.totalEntries = scores.totalEntries;
            config.totalScore = scores.totalScore;
            var isLaterPage = board.entries is [{ rank: > 1 }, ..];
            if (!isLaterPage)
                config.gameScores = scores;
        }

        return scores;
    }

    void OnGlobalBoard(BXLeaderboard board, string? tag)
    {
        HV_GameScore? clanRow = null;
        if (board.entries.Count > 0)
        {
            GameScores = CreateScores(board);
            GameScores.Populate(GameScores.global, board);
            clanRow = GameScores.global.Find(row => row.IsClanBased && player?.IsJoinedToClan(row.clanId) == true);
            GameScores.you = clanRow;
        }

        OnSuccess(board, tag);
        if (!isPlayerValid)
            return;

        OnGetGlobalGameScoresSuccessEvent.Raise(GameScores ?? new(), tag);
        if (IsForRewards(tag))
            OnRankForRewards(clanRow, tag);
    }

    void OnOwnEntry(LBEntry ownEntry, long totalEntries, double totalScore, string board, string? tag)
    {
        MyGameScore = HV_GameScore.Create(ownEntry, totalEntries, totalScore)!;
        MyGameScore.id = board;
        if (player?.leagues.GetLeaderboardConfig(board) is { } config)
        {
            config.totalEntries = totalEntries;
            config.totalScore = totalScore;
        }

        OnSuccess(ownEntry, tag);
        if (!isPlayerValid)
            return;

        OnGetMyGameScoreSuccessEvent.Raise(MyGameScore, tag);
        if (IsForRewards(tag))
            OnRankForRewards(MyGameScore, tag);
    }

    partial void ForgetLeaderboards()
    {
        GameScores = null;
        MyGameScore = null;
    }
}
