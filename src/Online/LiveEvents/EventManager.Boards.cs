namespace Kestrova;

/// <summary>Fetches the boards of an event. Which entries it asks for depends on how a board is divided into groups.</summary>
public sealed partial class EventManager
{
    /// <summary>The number of entries to fetch for a clan whose size isn't known yet.</summary>
    const int DefaultClanSize = 30;

    /// <summary>The tag of requests for a board that only their caller handles.</summary>
    public const string HandledByCallerTag = "Fetch_GlobalLeaderBoard";

    /// <summary>The tag of requests for the event's boards. Nothing may stand between the two separators, since a text there would be a group's name.</summary>
    public static string BoardTag(EventData liveEvent) => $"{LB_Seperator}{LB_Seperator}{liveEvent.league!.id}";

    public void GetLeaderboards(EventData liveEvent)
    {
        if (HV_AsyncMultiplayer.Instance is null || liveEvent.league is not { id.Length: > 0 } league)
            return;

        foreach (var board in league.leaderboardConfigs)
            if (league.bIsGroupingBased)
                FetchGroupBoard(liveEvent, league, board);
            else
                FetchBoard(liveEvent, board);
    }

    static void FetchBoard(EventData liveEvent, HV_LeaderboardConfig board)
    {
        var group = board.bIsBasedOn_event_group_id ? liveEvent.selectedGroup : "";
        var groupFilter = new Dictionary<string, string>();
        var tag = BoardTag(liveEvent);
        if (group != "")
        {
            var groupAttribute = board.extra_param;
            groupFilter[groupAttribute] = group;
            tag = $"{groupAttribute}{LB_Seperator}{group}{LB_Seperator}{liveEvent.league!.id}";
        }

        if (board.bIsClanBased)
            Online.GetGameScores(board.id, GetTopCount(liveEvent), groupFilter, tag);
        else
            FetchNearby(liveEvent, board, groupFilter, tag);
    }

    static int GetTopCount(EventData liveEvent) => EventNumbers.GetRemoteNumber(liveEvent.mode == eGameMode.SEASON_EVENT ? "GLOBAL_LB_TOP_COUNT" : "LB_TOP_COUNT", 10);

    static void FetchNearby(EventData liveEvent, HV_LeaderboardConfig board, Dictionary<string, string>? groupFilter, string tag)
    {
        var neighbourCount = EventNumbers.GetRemoteNumber("LB_NEAR_BY_COUNT", 5);
        Online.GetNearByGameScores(board.id, GetTopCount(liveEvent), neighbourCount, neighbourCount, groupFilter, tag);
    }

    /// <summary>Fetches the board of the player's group. Before the player has joined one, there is nothing to fetch.</summary>
    static void FetchGroupBoard(EventData liveEvent, HV_League league, HV_LeaderboardConfig board)
    {
        var tag = BoardTag(liveEvent);
        var ranksMembersOfClan = board.bIsClanUserBased && !board.bIsClanBased;
        if (ranksMembersOfClan)
        {
            var clanSize = HV_Player.Current?.clan?.memberMax ?? 0;
            Online.GetGameScores(board.id, clanSize > 0 ? clanSize : DefaultClanSize, null, tag);
            return;
        }

        if (league is not { IsGroupInfoAvailable: true, groupInfo: { } group })
            return;

        Dictionary<string, string>? groupFilter = board.bIsLeagueGroupBased ? new() { [board.extra_param] = group.id } : null;
        if (board.bIsClanBased)
            Online.GetGlobalGameScores(board.id, Math.Max(group.Count, 1), groupFilter, tag);   // the board's best clans
        else
            FetchNearby(liveEvent, board, groupFilter, tag);
    }
}
