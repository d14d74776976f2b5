using Brevix;

namespace Kestrova;

/// What the player is owed for leagues that are over. The server tells where he ended on each of their boards; once all have
/// answered, the game pays, and with the next save the league is no longer his.
public sealed partial class HV_AsyncMultiplayer
{
    /// Begins the tags of this; the ids of the league and of the board follow.
    const string rewardsTag = "processRewards";

    /// A league that the server no longer knows, and one whose boards are closed.
    const int UnknownLeague = -60001, ClosedLeague = -11002;

    /// Also those that were paid since the start: his place there doesn't bring them again.
    readonly List<HV_LeagueRewardData> rewardedLeagues = [];

    /// Boards that haven't answered, and leagues of which only the id is known.
    readonly HashSet<string> checkingLeagues = [], unKnownLeagues = [];

    void HearLeagueRewards() => Hear(Events.BXManager.OnServerError, (_, tag) =>
    {
        if (IsForRewards(tag))   // the next check asks again
        {
            checkingLeagues.Remove(BoardOf(tag));
            unKnownLeagues.Remove(LeagueOf(tag));
        }
    });

    static string RewardsTag(string league, string board = "") => $"{rewardsTag};{league};{board}";
    static bool IsForRewards(string? tag) => tag?.StartsWith(rewardsTag) == true;
    static string LeagueOf(string? tag) => tag?.Split(';').ElementAtOrDefault(1) ?? "";
    static string BoardOf(string? tag) => tag?.Split(';').ElementAtOrDefault(2) ?? "";

    /// It has ended just now.
    public void AskForRewards(HV_League league) => GetLeagueInfo(league.id, RewardsTag(league.id));

    /// For all leagues that the player is in, also those that still run by the clock of this game.
    public void AskForAllRewards()
    {
        checkingLeagues.Clear();
        unKnownLeagues.Clear();
        var joined = player!.existingLeagues.Values.Select(league => HV_Player.GetLeagueDecoded(league).League)
            .Union(player.leagues.leagueList.Where(IsLeagueInExisting).Select(league => league.id));
        foreach (var id in joined.Where(unKnownLeagues.Add).ToArray())
            GetLeagueInfo(id, RewardsTag(id));
    }

    /// Some leagues or boards haven't answered.
    public bool IsAskingForRewards => unKnownLeagues.Count + checkingLeagues.Count > 0;

    /// Of all leagues that are known, or of some. With unknown: also asks what those are that he was in before this start.
    void CheckForLeagueRewards(IReadOnlyCollection<HV_League>? leagues = null, bool withUnknown = true)
    {
        var over = (leagues ?? player!.leagues.leagueList).Where(league => league.Status == HV_LeagueStatus.Completed && IsLeagueInExisting(league)
            && !rewardedLeagues.Exists(reward => reward.bIsRewarded && reward.league.id == league.id));
        foreach (var league in over.ToArray())
            CheckBoards(league);
        HandOutRewards();
        if (withUnknown)
            CheckUnknownLeagues();
    }

    /// Others may have flown since his place was last seen, so it is asked for again.
    void CheckBoards(HV_League league)
    {
        foreach (var board in league.leaderboardConfigs)
            if ((board.bIsLeagueGroupBased || league.bIsGroupingBased) && league.groupInfo is null)
            {
                GetLeagueGroup(league, RewardsTag(league.id));   // and comes back
                return;
            }
            else if (checkingLeagues.Add(board.id) && !AskForPlace(league, board))
                checkingLeagues.Remove(board.id);
    }

    /// False when nobody could be asked.
    bool AskForPlace(HV_League league, HV_LeaderboardConfig board)
    {
        var tag = RewardsTag(league.id, board.id);
        if (board.bIsLeagueGroupBased && board.bIsClanBased)
            return league.groupInfo is { Count: > 0 } group
                ? GetGlobalGameScores(board.id, group.Count, new() { [board.extra_param] = group.id }, tag)
                : GetGlobalGameScores(board.id, 1, null, tag);
        var part = board.bIsBasedOn_event_group_id && player!.GetExistingLeagueTypeID(league.id) is { } joined
            ? HV_Player.GetLeagueDecoded(player.existingLeagues[joined]).Values.GetValueOrDefault(board.id) : null;
        return GetMyGameScores(board.id, string.IsNullOrEmpty(part) ? null : new() { [board.extra_param] = part }, tag);
    }

    /// Once for each board, and only where he has played.
    void AddRewardedLeagues(HV_League league, HV_GameScore you)
    {
        if (you.DidPlayed && !rewardedLeagues.Exists(reward => reward.league.id == league.id && reward.you.id == you.id))
            rewardedLeagues.Add(new(league, you));
    }

    /// Where he ended on a board; none when he isn't there.
    void OnPlaceForRewards(HV_GameScore? you, string? tag)
    {
        var board = BoardOf(tag);
        checkingLeagues.Remove(board);
        if (you != null && FindLeague(board) is { Status: HV_LeagueStatus.Completed } league)
            TakePlace(league, you, tag);
        HandOutRewards();
    }

    HV_League? FindLeague(string board) =>
        player!.leagues.leagueList.Concat(LeaguesInfo).FirstOrDefault(league => league.leaderboardConfigs.Exists(one => one.id == board));

    void TakePlace(HV_League league, HV_GameScore you, string? tag)
    {
        if (!you.DidPlayed)
        {
            if (!IsAwaited(league))
                SetLeagueOver(league.id);
            return;
        }
        AddRewardedLeagues(league, you);
        if (league.leaderboardConfigs.Find(one => one.id == you.id && one.Differs(you)) is not { } board)
            return;
        (board.you, board.totalEntries, board.totalScore) = (you, you.totalEntries, you.totalScore);
        OnLeagueScoreUpdatedEvent.Raise(league, tag);
    }

    void FailPlaceForRewards(BXException error, string? tag)
    {
        if (!IsForRewards(tag) || !isPlayerValid)
            return;
        if (error.err_code == ClosedLeague)
            SetLeagueOver(LeagueOf(tag));
        OnPlaceForRewards(null, tag);
    }

    bool IsAwaited(HV_League league) => league.leaderboardConfigs.Exists(board => checkingLeagues.Contains(board.id));

    void HandOutRewards()
    {
        var ready = rewardedLeagues.FindAll(reward => !reward.bIsRewarded && !IsAwaited(reward.league));
        if (ready.Count == 0)
            return;
        OnCanProcessLeagueRewards.Raise(ready);
        // Progress that isn't safe may be lost, or give way to that of another machine: there he finds the league again, and is paid.
        GameSync.SaveGameOnServer(() => SetLeaguesOver([.. ready.Select(reward => reward.league.id)]));
    }

    void CheckUnknownLeagues()
    {
        var joined = player!.existingLeagues.Values.Select(league => HV_Player.GetLeagueDecoded(league).League);
        foreach (var id in joined.Where(id => id != "" && player.leagues.GetLeague(id) is null && unKnownLeagues.Add(id)).ToArray())
            GetLeagueInfo(id, RewardsTag(id));
    }

    void OnLeagueInfoForRewards(HV_League league)
    {
        if (league.Status == HV_LeagueStatus.Completed)
            CheckForLeagueRewards([league], withUnknown: false);
        if (!unKnownLeagues.Remove(league.id))
            return;
        league.bIsEligible = true;
        if (league.type_id == "")
            league.type_id = player!.GetExistingLeagueTypeID(league.id) ?? "";
    }

    void FailLeagueInfoForRewards(BXException error, string? tag)
    {
        if (!IsForRewards(tag))
            return;
        unKnownLeagues.Remove(LeagueOf(tag));
        if (error.err_code == UnknownLeague)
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
