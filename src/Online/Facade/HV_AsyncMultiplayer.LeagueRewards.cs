using Brevix;

namespace Kestrova;

/// <summary>
/// Rewards for finished leagues. The server tells the player's final place on each of a league's boards. Once all boards have answered, the
/// game pays, and the player leaves the league with the next save.
/// </summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>The start of the tags of requests for rewards; the ids of the league and of the board follow.</summary>
    const string rewardsTag = "processRewards";

    /// <summary>The server's code when there is no such league, or none at all.</summary>
    internal const int NoLeaguesCode = -60001;

    /// <summary>The server's code for a league whose boards are closed.</summary>
    const int ClosedLeagueCode = -11002;

    /// <summary>All places that bring rewards. Paid ones stay here, so that none is paid twice.</summary>
    readonly List<HV_LeagueRewardData> rewardedLeagues = [];

    /// <summary>The ids of boards, not of leagues: those that were asked for the player's place and haven't answered.</summary>
    readonly HashSet<string> checkingLeagues = [];

    /// <summary>The ids of leagues whose details were requested for rewards, and haven't arrived.</summary>
    readonly HashSet<string> unKnownLeagues = [];

    void SubscribeToLeagueRewards() => Subscribe(Events.BXManager.OnServerError, (_, tag) =>
    {
        if (IsForRewards(tag))   // the next check sends the request again
        {
            checkingLeagues.Remove(BoardOf(tag));
            unKnownLeagues.Remove(LeagueOf(tag));
        }
    });

    static string CreateRewardsTag(string league, string board = "") => $"{rewardsTag};{league};{board}";
    static bool IsForRewards(string? tag) => tag?.StartsWith(rewardsTag) == true;
    static string LeagueOf(string? tag) => tag?.Split(';').ElementAtOrDefault(1) ?? "";
    static string BoardOf(string? tag) => tag?.Split(';').ElementAtOrDefault(2) ?? "";

    /// <summary>Checks a league that has just ended.</summary>
    public void AskForRewards(HV_League league) => GetLeagueInfo(league.id, CreateRewardsTag(league.id));

    /// <summary>Checks all leagues that the player has joined, also those that haven't ended by this game's clock.</summary>
    public void AskForAllRewards()
    {
        checkingLeagues.Clear();
        unKnownLeagues.Clear();
        var joined = player!.existingLeagues.Values.Select(league => HV_Player.GetLeagueDecoded(league).League)
            .Union(player.leagues.leagueList.Where(IsLeagueInExisting).Select(league => league.id));
        FetchUnknownLeagues(joined);
    }

    /// <summary>Fetches the details of these leagues, except those that were requested already.</summary>
    void FetchUnknownLeagues(IEnumerable<string> ids)
    {
        var newIds = ids.Except(unKnownLeagues).ToArray();
        unKnownLeagues.UnionWith(newIds);
        foreach (var id in newIds)
            GetLeagueInfo(id, CreateRewardsTag(id));
    }

    /// <summary>True while some leagues or boards haven't answered.</summary>
    public bool IsAskingForRewards => unKnownLeagues.Count + checkingLeagues.Count > 0;

    /// <summary>Checks these leagues, or all known ones. <paramref name="fetchMissingLeagues"/> also fetches joined leagues that this game doesn't know yet.</summary>
    void CheckForLeagueRewards(IReadOnlyCollection<HV_League>? leagues = null, bool fetchMissingLeagues = true)
    {
        var completedLeagues = (leagues ?? player!.leagues.leagueList).Where(league => league.Status == HV_LeagueStatus.Completed && IsLeagueInExisting(league)
            && !rewardedLeagues.Exists(reward => reward.bIsRewarded && reward.league.id == league.id));
        foreach (var league in completedLeagues.ToArray())
            CheckBoards(league);

        HandOutRewards();
        if (fetchMissingLeagues)
            CheckUnknownLeagues();
    }

    /// <summary>Fetches the player's place on each board anew, since others may have flown meanwhile.</summary>
    void CheckBoards(HV_League league)
    {
        foreach (var board in league.leaderboardConfigs)
        {
            var needsGroup = board.bIsLeagueGroupBased || league.bIsGroupingBased;
            if (needsGroup && league.groupInfo is null)
            {
                GetLeagueGroup(league, CreateRewardsTag(league.id));   // the reply calls this method again
                return;
            }

            if (!checkingLeagues.Add(board.id))
                continue;

            var isSent = AskForRank(league, board);
            if (!isSent)
                checkingLeagues.Remove(board.id);
        }
    }

    /// <summary>Fetches the place of the player on a board, or of their clan on a board of clans. False when no request was sent.</summary>
    bool AskForRank(HV_League league, HV_LeaderboardConfig board)
    {
        var groupAttribute = board.extra_param;
        var tag = CreateRewardsTag(league.id, board.id);
        if (board.bIsLeagueGroupBased && board.bIsClanBased)   // the clan's place is among the best entries
            return league.groupInfo is { Count: > 0 } group
                ? GetGlobalGameScores(board.id, group.Count, new() { [groupAttribute] = group.id }, tag)
                : GetGlobalGameScores(board.id, 1, null, tag);

        var groupId = "";
        if (board.bIsBasedOn_event_group_id && player!.GetExistingLeagueTypeID(league.id) is { } typeId)
            groupId = HV_Player.GetLeagueDecoded(player.existingLeagues[typeId]).Values.GetValueOrDefault(board.id, "");

        return GetMyGameScores(board.id, groupId == "" ? null : new() { [groupAttribute] = groupId }, tag);
    }

    /// <summary>Adds each board once, and only if the player has a score there.</summary>
    void AddRewardedLeagues(HV_League league, HV_GameScore you)
    {
        if (you.DidPlayed && !rewardedLeagues.Exists(reward => reward.league.id == league.id && reward.you.id == you.id))
            rewardedLeagues.Add(new(league, you));
    }

    /// <summary>Handles the player's final place on a board; null if the player isn't there.</summary>
    void OnRankForRewards(HV_GameScore? you, string? tag)
    {
        var board = BoardOf(tag);
        checkingLeagues.Remove(board);
        if (you != null && FindLeague(board) is { Status: HV_LeagueStatus.Completed } league)
            ApplyFinalRank(league, you, tag);

        HandOutRewards();
    }

    HV_League? FindLeague(string board) =>
        player!.leagues.leagueList.Concat(LeaguesInfo).FirstOrDefault(league => league.leaderboardConfigs.Exists(config => config.id == board));

    void ApplyFinalRank(HV_League league, HV_GameScore you, string? tag)
    {
        if (!you.DidPlayed)
        {
            if (!IsAwaited(league))
                SetLeagueOver(league.id);

            return;
        }

        AddRewardedLeagues(league, you);
        if (league.leaderboardConfigs.Find(config => config.id == you.id && config.Differs(you)) is not { } board)
            return;

        board.you = you;
        board.totalEntries = you.totalEntries;
        board.totalScore = you.totalScore;
        OnLeagueScoreUpdatedEvent.Raise(league, tag);
    }

    void OnRankForRewardsFailed(BXException error, string? tag)
    {
        if (!IsForRewards(tag) || !isPlayerValid)
            return;

        if (error.err_code == ClosedLeagueCode)
            SetLeagueOver(LeagueOf(tag));

        OnRankForRewards(null, tag);
    }

    bool IsAwaited(HV_League league) => league.leaderboardConfigs.Exists(board => checkingLeagues.Contains(board.id));

    void HandOutRewards()
    {
        var ready = rewardedLeagues.FindAll(reward => !reward.bIsRewarded && !IsAwaited(reward.league));
        if (ready.Count == 0)
            return;

        OnCanProcessLeagueRewards.Raise(ready);
        // The leagues stay open until the save is on the services: if this progress is lost before, its rewards are, too, and must be paid again.
        GameSync.SaveGameOnServer(() => SetLeaguesOver([.. ready.Select(reward => reward.league.id)]));
    }

    void CheckUnknownLeagues()
    {
        var joined = player!.existingLeagues.Values.Select(league => HV_Player.GetLeagueDecoded(league).League);
        FetchUnknownLeagues(joined.Where(id => id != "" && player.leagues.GetLeague(id) is null));
    }

    void OnLeagueInfoForRewards(HV_League league)
    {
        if (league.Status == HV_LeagueStatus.Completed)
            CheckForLeagueRewards([league], fetchMissingLeagues: false);

        if (!unKnownLeagues.Remove(league.id))
            return;

        league.bIsEligible = true;
        if (league.type_id == "")
            league.type_id = player!.GetExistingLeagueTypeID(league.id) ?? "";
    }

    void OnLeagueInfoForRewardsFailed(BXException error, string? tag)
    {
        if (!IsForRewards(tag))
            return;

        unKnownLeagues.Remove(LeagueOf(tag));
        if (error.err_code == NoLeaguesCode)
            SetLeagueOver(LeagueOf(tag));
    }

    partial void ForgetLeagues()
    {
        CurrentLeague = null;
        LeaguesInfo.Clear();
        rewardedLeagues.Clear();
        checkingLeagues.Clear();
        unKnownLeagues.Clear();
    }
}
