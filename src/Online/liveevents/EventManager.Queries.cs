namespace Kestrova;

/// Finds events by what they are.
public sealed partial class EventManager
{
    void Sort() => events = [.. events.OrderBy(one => one.minCR)];

    /// Easy ones first, and of these the one that changes soonest.
    public List<EventData> GetEvents(eGameMode mode) =>
    [
        .. events.Where(one => one.mode == mode && one.league!.bIsEligible)
            .OrderByDescending(one => one.category == eEventCategory.EASY).ThenBy(one => one.league!.timeRemaining),
    ];

    /// Those at a place. Without a status all of them.
    public List<EventData> GetEvents(string location, HV_LeagueStatus status, bool bSelectedOnly)
    {
        Sort();
        return GetEventWRTLocation(location).FindAll(one => (status == HV_LeagueStatus.None || one.Status == status) && (one.bIsSelected || !bSelectedOnly));
    }

    public List<EventData> GetEventWRTLocation(string location) =>
        location == "" ? [] : events.FindAll(one => one.modeData.location.Equals(location, StringComparison.OrdinalIgnoreCase));

    /// Those that run without the player. No time given: only those that aren't over.
    public List<EventData> GetNonPlayedEvents(eGameMode mode, double time)
    {
        Sort();
        return events.FindAll(one => one is { Status: HV_LeagueStatus.Started, bIsSelected: false, league: { bIsEligible: true } league }
            && one.mode == mode && (time > 0 || league.timeRemaining > time));
    }

    /// The most important first, and before them all that are new, or else all that were played.
    public void SortEvents(bool bNonPlayedFirst) => events =
    [
        .. events.OrderByDescending(one => bNonPlayedFirst ? one.bIsNew : one.bIsPlayed).ThenByDescending(one => one.priority),
    ];

    public EventData? GetEventWRTLeagueID(string id) => events.Find(one => one.league?.id == id);
    EventData? GetEventWRTLeaderboardID(string id) => events.Find(one => one.HasLeaderboard(id));

    /// The one in which the player competes with this group.
    public EventData? GetEventWRTUserGroupID(string id) => events.Find(one => one.HasUserGroup(id));
}
