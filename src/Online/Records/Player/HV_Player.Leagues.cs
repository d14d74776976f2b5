namespace Kestrova;

/// <summary>The leagues that the player has joined, and their progress there. It is kept in the profile, so every machine has it.</summary>
public sealed partial class HV_Player
{
    const string LeagueSeparator = "|||";
    const string BoardSeparator = "^,^";
    const string ValueSeparator = "^;^";

    /// <summary>The leagues that the player has joined. By type of league: the league's id, and the player's group on each of its boards.</summary>
    public SyncedDictionary existingLeagues { get; private set; } = [];

    /// <summary>What each live event has saved for the player, by the league's id.</summary>
    public SyncedDictionary existingEventsData { get; private set; } = [];

    /// <summary>What the player last knew of their clan: its id and name, their role, and the time of the newest news. It is kept in the profile.</summary>
    public OrderedDictionary<string, string> clanMiscData { get; private set; } = [];

    /// <summary>The dictionary that this attribute of the profile contains; null for other attributes.</summary>
    internal SyncedDictionary? FindDictionary(string attribute) => attribute switch
    {
        nameof(existingLeagues) => existingLeagues,
        nameof(existingEventsData) => existingEventsData,
        _ => null,
    };

    /// <summary>Joins a league. False if the player can't. A league without a type isn't kept in the profile.</summary>
    public bool AddExistingLeague(HV_League? league)
    {
        if (league is not { id.Length: > 0 })
            return false;

        if (league.type_id == "")
            return league.bIsEligible;

        AddExistingLeagues([league]);
        return true;
    }

    /// <summary>Lets the player join leagues, and saves them together. True if anything has changed.</summary>
    public bool AddExistingLeagues(IEnumerable<HV_League> leagues)
    {
        var changed = leagues.Where(league => league.id != "" && league.type_id != "")
            .Where(league => existingLeagues.GetValueOrDefault(league.type_id) != Encode(league)).ToArray();
        foreach (var league in changed)
            existingLeagues[league.type_id] = Encode(league);

        if (changed.Length > 0)
            HV_AsyncMultiplayer.Instance?.UpdateExistingLeagues(false, string.Concat(changed.Select(league => league.type_id)));

        return changed.Length > 0;
    }

    string Encode(HV_League league)
    {
        var boards = league.leaderboardConfigs.Select(board => $"{board.id}{ValueSeparator}{ValueFor(league, board)}{BoardSeparator}");
        return league.id + LeagueSeparator + string.Concat(boards);
    }

    string ValueFor(HV_League league, HV_LeaderboardConfig board)
    {
        if (league.bIsGroupingBased && !board.bIsUserAttribBased)
            return league.groupInfo?.id ?? "";

        return board.bIsBasedOn_event_group_id ? user.event_group_id : "";
    }

    /// <summary>Reads an entry: the league's id, and the player's group on each of its boards.</summary>
    public static (string League, Dictionary<string, string> Values) GetLeagueDecoded(string encodedLeague)
    {
        var parts = encodedLeague.Split(LeagueSeparator);
        var values = new Dictionary<string, string>();
        foreach (var board in parts.ElementAtOrDefault(1)?.Split(BoardSeparator, StringSplitOptions.RemoveEmptyEntries) ?? [])
            if (board.Split(ValueSeparator) is [var id, var value, ..])
                values[id] = value;

        return (parts[0], values);
    }

    /// <summary>The type under which the player has joined this league; null if they haven't.</summary>
    public string? GetExistingLeagueTypeID(string leagueId) =>
        existingLeagues.FirstOrDefault(entry => leagueId != "" && GetLeagueDecoded(entry.Value).League == leagueId).Key;

    public bool RemoveExistingLeague(string leagueId) => RemoveExistingLeagues([leagueId]);

    /// <summary>Leaves leagues and removes their events' data, along with leftover data of others. False if the player was in none of them.</summary>
    public bool RemoveExistingLeagues(IReadOnlyCollection<string> leagueIds)
    {
        var knownLeagues = existingLeagues.Select(entry => (Type: entry.Key, GetLeagueDecoded(entry.Value).League)).ToArray();
        var removedLeagues = knownLeagues.Where(entry => entry.League != "" && leagueIds.Contains(entry.League)).ToArray();
        if (removedLeagues.Length == 0)
            return false;

        var stale = existingEventsData.Keys.Where(id => leagueIds.Contains(id) || knownLeagues.All(entry => entry.League != id)).ToArray();
        foreach (var (type, _) in removedLeagues)
            existingLeagues.Remove(type);

        foreach (var id in stale)
            existingEventsData.Remove(id);

        HV_AsyncMultiplayer.Instance?.UpdateExistingLeagues(stale.Length > 0, string.Concat(removedLeagues.Select(entry => entry.League + ";")));
        return true;
    }

    /// <summary>Changes an event's data; empty data are removed. False when there was nothing to do.</summary>
    public bool UpdateExistingEventsData(string eventID, string dataStr, string clanDataStr = "", string event_group = "")
    {
        if (!Put(existingEventsData, eventID, dataStr))
            return false;

        if (event_group != "")
            user.event_group_id = event_group;

        HV_AsyncMultiplayer.Instance?.UpdateExistingEventsData(event_group, eventID);
        if (clanDataStr != "")
            UpdateClanExistingEventsData(eventID, clanDataStr);

        return true;
    }

    public bool RemoveExistingEventsData(IEnumerable<string> eventsKeys)
    {
        var removedKeys = new List<string>();
        foreach (var key in eventsKeys)
            if (existingEventsData.Remove(key))
                removedKeys.Add(key);

        if (removedKeys.Count == 0)
            return false;

        HV_AsyncMultiplayer.Instance?.UpdateExistingEventsData(null, string.Concat(removedKeys.Select(id => id + ",")));
        RemoveClanExistingEventsData(removedKeys);
        return true;
    }

    static bool Put(OrderedDictionary<string, string> events, string id, string data)
    {
        if (id == "" || (data == "" && !events.ContainsKey(id)))
            return false;

        if (data == "")
            events.Remove(id);
        else
            events[id] = data;

        return true;
    }

    /// <summary>Changes what all members of the player's clan have reached together in an event.</summary>
    public bool UpdateClanExistingEventsData(string eventID, string dataStr) => ChangeClan(events => Put(events, eventID, dataStr), requestTag: eventID);

    public bool RemoveClanExistingEventsData(IReadOnlyCollection<string> eventsKeys) =>
        ChangeClan(events => RemoveAll(events, eventsKeys), requestTag: string.Concat(eventsKeys.Select(id => id + ",")));

    static bool RemoveAll(OrderedDictionary<string, string> events, IReadOnlyCollection<string> ids)
    {
        var hasChanged = false;
        foreach (var id in ids)
            hasChanged |= events.Remove(id);

        return hasChanged;
    }

    bool ChangeClan(Func<OrderedDictionary<string, string>, bool> change, string requestTag)
    {
        if (clan is null || !change(clan.existingEventsData))
            return false;

        HV_AsyncMultiplayer.Instance?.UpdateClanExistingEventsData(requestTag);
        return true;
    }
}
