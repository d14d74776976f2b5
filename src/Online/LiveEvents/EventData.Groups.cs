namespace Kestrova;

/// <summary>
/// An event may sort its players by score into groups (buckets), which have boards of their own. A player with enough points moves up, together
/// with their score.
/// </summary>
public sealed partial class EventData
{
    /// <summary>Separates the board's parameter from the group in tags.</summary>
    const string GroupReward_Seperator = "^~^";

    /// <summary>The names of all groups.</summary>
    string missionGroups = "";

    /// <summary>The player's group.</summary>
    public string selectedGroup { get; internal set; } = "";

    /// <summary>The player is moving to a higher group, and the server hasn't confirmed it yet.</summary>
    internal bool bGroupUpgradeInProcess;

    readonly Dictionary<string, HV_GameScores> groupScores = [];

    /// <summary>Rewards that are paid once the board of the player's group has been read.</summary>
    List<HV_LeagueRewardData>? tempGroupRewards;

    ePlayerLeaderboardBucket getBucket(double score) => (ePlayerLeaderboardBucket)Array.FindLastIndex(modeData.bucketLimit, minScore => minScore <= (int)score);

    /// <summary>Moves the player to a higher group if the score is enough. True if the move has begun.</summary>
    bool TryUpgrade(double newScore)
    {
        var bucket = getBucket(newScore);
        if (bucket <= Utility.ParseEnum(ePlayerLeaderboardBucket.NONE, selectedGroup) || league is not { Status: HV_LeagueStatus.Started, bIsSessionBased: true })
            return false;

        // -1 empties the player's entry. Once that is done, UpgradeGroup sends the score to the new group.
        bGroupUpgradeInProcess = HV_AsyncController.EventManager.SendScore(this, -1, FlightTag.OfUpgrade(this, bucket, newScore),
            session => session.lowersEventScore = true);
        return bGroupUpgradeInProcess;
    }

    /// <summary>Adds the score to the new group's board, after it was removed from the old one.</summary>
    internal void UpgradeGroup(string group, double score)
    {
        selectedGroup = group;
        SaveProgress();
        bGroupUpgradeInProcess = HV_AsyncController.EventManager.SendScore(this, score, $"{league!.id};{GroupUpgradeTag}");
    }

    static string GroupOf(string tag, string mark) => tag.Split(mark).ElementAtOrDefault(1) ?? "";

    /// <summary>Stores the board of a group. After the player's own, also fetches another group's. True if this isn't the player's group.</summary>
    bool TryStoreOtherGroupScores(HV_LeaderboardConfig board, HV_GameScores scores, string tag)
    {
        var group = GroupOf(tag, EventManager.LB_Seperator);
        if (group == "" || !board.bIsBasedOn_event_group_id || missionGroups == "")
            return false;

        groupScores[group] = scores;
        if (group != selectedGroup)
            return true;

        if (missionGroups.Split(';').FirstOrDefault(name => name != selectedGroup) is { } other)
        {
            var groupAttribute = board.extra_param;
            HV_AsyncMultiplayer.Instance?.GetGameScores(board.id, EventNumbers.GetRemoteNumber("LB_TOP_COUNT", 10), new() { [groupAttribute] = other },
                groupAttribute + EventManager.LB_Seperator + other);
        }

        return false;
    }

    /// <summary>Fetches the player's final place in their group; the reply pays the rewards.</summary>
    internal void ProcessGroupRewards(List<HV_LeagueRewardData> rewards, HV_LeaderboardConfig board)
    {
        if (tempGroupRewards != null || Status != HV_LeagueStatus.Completed || selectedGroup == "")
            return;

        tempGroupRewards = rewards.FindAll(reward => reward.league.id == league!.id);
        HV_AsyncMultiplayer.Instance?.GetGameScores(board.id, 1, new() { [board.extra_param] = selectedGroup }, board.extra_param + GroupReward_Seperator + selectedGroup);
    }

    /// <summary>The rewards that wait for this reply, and the player's place in it; null for any other reply.</summary>
    internal (List<HV_LeagueRewardData> Rewards, HV_GameScore? You)? TakeGroupRewards(HV_GameScores? scores, string? tag)
    {
        if (tempGroupRewards is not { } rewards || GroupOf(tag ?? "", GroupReward_Seperator) != selectedGroup)
            return null;

        tempGroupRewards = null;   // after a failure, the next check sends the request again
        return (rewards, scores?.you);
    }
}
