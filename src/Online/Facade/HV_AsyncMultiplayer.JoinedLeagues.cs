namespace Kestrova;

/// <summary>The leagues that the player has joined, and their progress in live events. All of it is kept in the player's profile.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>The league that the game selected last.</summary>
    public HV_League? CurrentLeague { get; private set; }

    /// <summary>Joins a league. False if the player can't join it.</summary>
    public bool SelectLeague(HV_League? league)
    {
        if (league is null || !HV_ServerLayer.Settings.enableLeagues || !isPlayerValid)
            return false;

        CurrentLeague = league;
        return player!.AddExistingLeague(league);
    }

    public void SelectLeagues(IReadOnlyCollection<HV_League> leagues, HV_League? currLeague)
    {
        if (leagues.Count == 0 || !HV_ServerLayer.Settings.enableLeagues)
            return;

        CurrentLeague = currLeague ?? CurrentLeague;
        if (isPlayerValid)
            player!.AddExistingLeagues(leagues);
    }

    /// <summary>Removes a league from those that the player has joined, once it is over and there is nothing more to pay for it.</summary>
    public void SetLeagueOver(string leagueId) => SetLeaguesOver([leagueId]);

    /// <summary>Removes leagues from those that the player has joined, once they are over and paid. The leagues themselves stay as they are.</summary>
    public void SetLeaguesOver(IReadOnlyCollection<string> leagueIds)
    {
        if (HV_ServerLayer.Settings.enableLeagues && isPlayerValid)
            player!.RemoveExistingLeagues(leagueIds);
    }

    /// <summary>True if the player has joined the league, or has a place on one of its boards.</summary>
    public bool IsLeagueInExisting(HV_League league) =>
        isPlayerValid && (player!.GetExistingLeagueTypeID(league.id) != null || league.leaderboardConfigs.Exists(board => board.you is { DidPlayed: true }));

    /// <summary>The player's saved progress in a live event; empty if there is none.</summary>
    public string GetExistingEventsData(string eventID) => isPlayerValid ? player!.existingEventsData.GetValueOrDefault(eventID, "") : "";

    public bool IsLeagueDataPresent(HV_League league) => GetExistingEventsData(league.id) != "";

    /// <summary>Saves in the player's profile which leagues they have joined, and takes over those that other machines have saved there.</summary>
    public void UpdateExistingLeagues(bool bUpdateExistingEventData, string? tag)
    {
        if (!IsLoginCreated || player is null || CurrentPlayerUser is not { } user || !InitialCheck(tag))
            return;

        var changed = new OrderedDictionary<string, string> { ["existingLeagues"] = player.existingLeagues.Text };
        if (bUpdateExistingEventData)
            changed["existingEventsData"] = player.existingEventsData.Text;

        ChangeProfile(user, changed, tag, () => OnExistingLeaguesSaved(tag), OnUpdateExistingLeaguesFailureEvent);
    }

    void OnExistingLeaguesSaved(string? tag)
    {
        if (player is null)
            return;

        OnUpdateExistingLeaguesSuccessEvent.Raise(player.existingLeagues, tag);
        if (player.existingLeagues.Count == 0 || !player.leagues.RunningLeagues.Any())
            GetRunningLeagues_HV(null);
    }

    /// <summary>Saves the player's progress in all live events. <paramref name="event_group"/> names the player's group on boards that are divided into groups.</summary>
    public void UpdateExistingEventsData(string? event_group, string? tag)
    {
        if (!IsLoginCreated || player is null || CurrentPlayerUser is not { } user || !InitialCheck(tag))
            return;

        var changed = new OrderedDictionary<string, string> { ["existingEventsData"] = player.existingEventsData.Text };
        if (!string.IsNullOrEmpty(event_group))
            changed["event_group_id"] = event_group;

        ChangeProfile(user, changed, tag, () => OnUpdateExistingEventsDataSuccessEvent.Raise(player.existingEventsData, tag),
            OnUpdateExistingEventsDataFailureEvent);
    }
}
