namespace Kestrova;

/// Finds and sorts events.
public sealed partial class EventManager
{
    void Sort() => events = [.. events.OrderBy(one => one.minCR)];

    /// The events of this kind that the player can enter: easy ones first, then by the time until they begin or end.
    public List<EventData> GetEvents(eGameMode mode) =>
    [
        .. events.Where(one => one.mode == mode && one.league!.bIsEligible)
            .OrderByDescending(one => one.category == eEventCategory.EASY).ThenBy(one => one.league!.timeRemaining),
    ];

    /// The events at a place; status None means all.
    public List<EventData> GetEvents(string location, HV_LeagueStatus status, bool bSelectedOnly)
    {
        Sort();
        return GetEventWRTLocation(location).FindAll(one => (status == HV_LeagueStatus.None || one.Status == status) && (one.bIsSelected || !bSelectedOnly));
    }

    public List<EventData> GetEventWRTLocation(string location) =>
        location == "" ? [] : events.FindAll(one => one.modeData.location.Equals(location, StringComparison.OrdinalIgnoreCase));

    /// The running events that the player hasn't joined. With a time of 0 or less, leaves out those that are over.
    public List<EventData> GetNonPlayedEvents(eGameMode mode, double time)
    {
        Sort();
        return events.FindAll(one => one is { Status: HV_LeagueStatus.Started, bIsSelected: false, league: { bIsEligible: true } league }
            && one.mode == mode && (time > 0 || league.timeRemaining > time));
    }

    /// Sorts the events by priority, after those that are new, or else after those that the player has flown.
    public void SortEvents(bool bNonPlayedFirst) => events =
    [
        .. events.OrderByDescending(one => bNonPlayedFirst ? one.bIsNew : one.bIsPlayed).ThenByDescending(one => one.priority),
    ];

    public EventData? GetEventWRTLeagueID(string id) => events.Find(one => one.league?.id == id);
    EventData? GetEventWRTLeaderboardID(string id) => events.Find(one => one.HasLeaderboard(id));

    /// The event in which the player competes with this group.
    public EventData? GetEventWRTUserGroupID(string id) => events.Find(one => one.HasUserGroup(id));
}
