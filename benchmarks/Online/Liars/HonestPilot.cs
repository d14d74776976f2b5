namespace Kestrova.Benchmarks.Online;

/// <summary>A pilot who flies one match with the keys that the screens show, and otherwise waits for whatever comes.</summary>
sealed class HonestPilot(string name, string services, TimeProvider clock, int seed) : Pilot(name, services, clock, seed)
{
    // Seconds that each part of an honest match takes at most.
    const float MaxLobbyTime = 38;
    const float MaxPrefightTime = 48;
    const float MaxLoadingTime = 66;
    const float MaxFlightTime = 245;
    const float MaxResultsTime = 25;

    /// <summary>Seconds in the lobby among friends, who wait for so long when the one who has opened their room leaves.</summary>
    const float MaxFriendsLobbyTime = 218;

    /// <summary>Seconds by which others may delay the player.</summary>
    const float MaxDelay = 60;

    /// <summary>Seconds from the start of the game until the pilot looks for a match.</summary>
    const float MaxTimeBeforeMatchmaking = 300;

    float startedAt;
    string goalsBefore = "";

    /// <summary>True for the one among friends who opens their room.</summary>
    public bool OpensRoom { get; init; }

    public bool HasFlown => hasBegun;

    /// <summary>What was wrong with the match, or nothing. Null until the pilot can go on to the next one.</summary>
    public string? FaultReport { get; private set; }

    /// <summary>The goals reached in the campaign.</summary>
    static string Goals => string.Join(' ', PersistentDataManager.playerData!.missionData
        .Where(mission => StaticDataFinder.GetMission(mission.pk)?.missionMode != GameMode.PVPMode).Select(mission => mission.completedObjectives.Count));

    float LongestMatch => (FriendsRoom == null ? MaxLobbyTime : MaxFriendsLobbyTime) + MaxPrefightTime + MaxLoadingTime + MaxFlightTime + MaxResultsTime + MaxDelay;

    protected override void Act(float secondsOnScreen)
    {
        if (FaultReport != null)
            return;

        if (Game.Errors.Count > 0)
            FaultReport = "had an exception";
        else if (startedAt > 0 ? Time.RealNow - startedAt > LongestMatch : Time.RealNow > MaxTimeBeforeMatchmaking)
            FaultReport = "can't go on";
        else if (ShownScreen is eScreen.Ingame or eScreen.ResultPreview || Q_StateManager.self?.CurrentActivePopup?.Get<GenricLoadingPopUp>() != null)
            return;
        else if (Q_StateManager.self?.IsPopupActive == true)
            Press(Key.Enter);
        else if (ShownScreen == eScreen.Home && startedAt > 0)
            FaultReport = Judge();
        else
            ContinueMatch(secondsOnScreen);
    }

    /// <summary>What was wrong with the match from which the player has come home, or nothing.</summary>
    string Judge()
    {
        if (hasBegun && !isPaid)
            return "has flown, and wasn't paid";

        return Goals == goalsBefore ? Audit() ?? "" : "has lost goals of the campaign";
    }

    void Press(Key key)
    {
        Game.Input.Post(InputEvent.Press(key));
        Game.Input.Post(InputEvent.Release(key));
    }

    void ContinueMatch(float secondsOnScreen)
    {
        var session = PhotonConnectionHandler.Instance!;
        switch (ShownScreen)
        {
            case eScreen.None when Q_StateManager.activeScreen?.Name == "HomeScreen_UGUI":   // not in a match yet
                PersistentDataManager.playerData!.missionData.ForEach(mission => mission.completedObjectives.Add(new()));   // goals that the match must not delete
                goalsBefore = Goals;
                PhotonConnectionHandler.OnRoomCodeAvailable.Add(code => FriendsRoom!.Code = code);   // passed on at once, so friends may enter before this pilot
                Open(eScreen.Home);
                break;
            case eScreen.None:
                Press(Key.Escape);   // an offer
                break;
            case eScreen.Home when secondsOnScreen > PauseBeforeMatch && FriendsRoom is { Code: not "" } && !OpensRoom:
                session.SetRoomCode(FriendsRoom.Code);
                Open(eScreen.MatchMaking);
                break;
            case eScreen.Home when secondsOnScreen > PauseBeforeMatch && (FriendsRoom == null || OpensRoom):
                Press(FriendsRoom == null ? Key.Enter : Key.F);
                break;
            case eScreen.MatchMaking when startedAt == 0:
                startedAt = Time.RealNow;
                break;
            case eScreen.PlayWithFriends when secondsOnScreen > PauseBeforeMatch:
            case eScreen.PreFight or eScreen.Result or eScreen.Rewards or eScreen.WagerRewards:
                Press(Key.Enter);
                break;
        }
    }
}
