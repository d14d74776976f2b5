namespace Kestrova;

/// <summary>Finds and sorts events.</summary>
public sealed partial class EventManager
{
    void Sort() => events = [.. events.OrderBy(liveEvent => liveEvent.minCR)];

    /// <summary>The events of this kind that the player can enter: easy ones first, then by the time until they begin or end.</summary>
    public List<EventData> GetEvents(eGameMode mode) =>
    [
        .. events.Where(liveEvent => liveEvent.mode == mode && liveEvent.league!.bIsEligible)
            .OrderByDescending(liveEvent => liveEvent.category == eEventCategory.EASY).ThenBy(liveEvent => liveEvent.league!.timeRemaining),
    ];

    /// <summary>The events at a place; status None means all.</summary>
    public List<EventData> GetEvents(string location, HV_LeagueStatus status, bool bSelectedOnly) =>
    [
        .. GetEventWRTLocation(location)
            .Where(liveEvent => (status == HV_LeagueStatus.None || liveEvent.Status == status) && (liveEvent.bIsSelected || !bSelectedOnly))
            .OrderBy(liveEvent => liveEvent.minCR),
    ];

    public List<EventData> GetEventWRTLocation(string location) =>
        location == "" ? [] : events.FindAll(liveEvent => liveEvent.modeData.location.Equals(location, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// The running events that the player hasn't joined. If <paramref name="time"/> is 0 or less, only those with more seconds left than that; a positive
    /// time has no effect.
    /// </summary>
    public List<EventData> GetNonPlayedEvents(eGameMode mode, double time) =>
    [
        .. events.Where(liveEvent => liveEvent is { Status: HV_LeagueStatus.Started, bIsSelected: false, league: { bIsEligible: true } league }
            && liveEvent.mode == mode && (time > 0 || league.timeRemaining > time))
            .OrderBy(liveEvent => liveEvent.minCR),
    ];

    /// <summary>Sorts the events by priority, after those that are new, or else after those that the player has flown.</summary>
    public void SortEvents(bool bNonPlayedFirst) => events =
    [
        .. events.OrderByDescending(liveEvent => bNonPlayedFirst ? liveEvent.bIsNew : liveEvent.bIsPlayed).ThenByDescending(liveEvent => liveEvent.priority),
    ];

    public EventData? GetEventWRTLeagueID(string id) => events.Find(liveEvent => liveEvent.league?.id == id);
    EventData? GetEventWRTLeaderboardID(string id) => events.Find(liveEvent => liveEvent.HasLeaderboard(id));

    /// <summary>The event in which the player competes with this group.</summary>
    public EventData? GetEventWRTUserGroupID(string id) => events.Find(liveEvent => liveEvent.HasUserGroup(id));
}
