namespace Kestrova;

/// An event may sort its players into buckets, which have boards of their own. Whoever scores enough moves up, and his score with him.
public sealed partial class EventData
{
    /// Separates the board's parameter from the group in tags.
    const string GroupReward_Seperator = "^~^";

    /// The names of all groups.
    string missionGroups = "";

    /// The player's.
    public string selectedGroup { get; internal set; } = "";

    /// A step up has been sent and isn't settled yet.
    internal bool bGroupUpgradeInProcess;

    readonly Dictionary<string, HV_GameScores> groupScores = [];

    /// What is still to be paid when the board of his group has been read.
    List<HV_LeagueRewardData>? tempGroupRewards;

    ePlayerLeaderboardBucket getBucket(double score) => (ePlayerLeaderboardBucket)Array.FindLastIndex(modeData.bucketLimit, limit => limit <= (int)score);

    /// True when the event waits for the new bucket.
    bool TryUpgrade(double now)
    {
        var bucket = getBucket(now);
        if (bucket <= Utility.ParseEnum(ePlayerLeaderboardBucket.NONE, selectedGroup) || league is not { Status: HV_LeagueStatus.Started, bIsSessionBased: true })
            return false;
        bGroupUpgradeInProcess = HV_AsyncController.EventManager.SendFlight(this, -1, $"{league.id};{bucket};{EventWords.Text(now)};{GroupScoreResetTag}",
            session => session.bTakesBack = true);
        return bGroupUpgradeInProcess;
    }

    /// The old board has let him go: the new one takes his score.
    internal void UpgradeGroup(string group, double score)
    {
        selectedGroup = group;
        SaveProgress();
        bGroupUpgradeInProcess = HV_AsyncController.EventManager.SendFlight(this, score, $"{league!.id};{GroupUpgradeTag}");
    }

    static string GroupOf(string tag, string mark) => tag.Split(mark).ElementAtOrDefault(1) ?? "";

    /// True when the reply was about a group that isn't his.
    bool TakeGroup(HV_LeaderboardConfig board, HV_GameScores scores, string tag)
    {
        var group = GroupOf(tag, EventManager.LB_Seperator);
        if (group == "" || !board.bIsBasedOn_event_group_id || missionGroups == "")
            return false;
        groupScores[group] = scores;
        if (group != selectedGroup)
            return true;
        if (missionGroups.Split(';').FirstOrDefault(name => name != selectedGroup) is { } other)
            HV_AsyncMultiplayer.Instance?.GetGameScores(board.id, EventWords.Remote("LB_TOP_COUNT", 10), new() { [board.extra_param] = other },
                board.extra_param + EventManager.LB_Seperator + other);
        return false;
    }

    /// Asks where he ended in his group; then he is paid.
    internal void ProcessGroupRewards(List<HV_LeagueRewardData> rewards, HV_LeaderboardConfig board)
    {
        if (tempGroupRewards != null || Status != HV_LeagueStatus.Completed || selectedGroup == "")
            return;
        tempGroupRewards = rewards.FindAll(reward => reward.league.id == league!.id);
        HV_AsyncMultiplayer.Instance?.GetGameScores(board.id, 1, new() { [board.extra_param] = selectedGroup }, board.extra_param + GroupReward_Seperator + selectedGroup);
    }

    /// The entries that wait for this reply, and where he stands in it; none for any other reply.
    internal (List<HV_LeagueRewardData> Rewards, HV_GameScore? You)? TakeGroupRewards(HV_GameScores? scores, string? tag)
    {
        if (tempGroupRewards is not { } waiting || GroupOf(tag ?? "", GroupReward_Seperator) != selectedGroup)
            return null;
        tempGroupRewards = null;   // after a failure the next check asks again
        return (waiting, scores?.you);
    }
}
