namespace Kestrova;

/// <summary>Where players start from and come back to: the next mission, their drone, and the way to all else.</summary>
public sealed partial class D_panel_HomeScreen : Q_Panel
{
    static MissionStaticData? CurrentMission => PersistentDataManager.GetCurrentMissionStaticData();

    static bool HasJustWon => PersistentDataManager.CheckMissionEventJustCompleted(CurrentMission);

    /// <summary>The chosen mission. Another one takes its place when a lesson leads there, or when the chosen one is won or can't be flown.</summary>
    static MissionStaticData? UpcomingMission
    {
        get
        {
            if (FtueManager.IsFirstStoryMissionOffered && !HasJustWon)
                return StaticDataFinder.GetMission(Mission.Story_T1_M1);

            var chosen = CurrentMission;
            if (chosen is null || !IsPassedOver(chosen))
                return chosen;

            return FindNext(chosen) ?? chosen;
        }
    }

    static bool IsPassedOver(MissionStaticData chosen) =>
        HasJustWon || !chosen.IsOpen() || !chosen.IsInThisVersion() || (chosen.IsWon() && chosen.FindNextToWin() != null);

    static MissionStaticData? FindNext(MissionStaticData chosen)
    {
        if (chosen.FindNextToWin() is { } next)
            return next;

        if (!chosen.IsWon())
            return null;

        return chosen.unlockedMissions.Find(unlocked => !unlocked.IsWon()) ?? CampaignProgress.WonLeastOften;
    }

    protected override void OnCreated()
    {
        MenuManager.OnEnableUIEvent.Raise(true);
        base.OnCreated();
    }

    protected override void OnStarted()
    {
        MessageManagerScript.OnFTUEProgressionEvent();
        AudioManagerScript.PlayMusic(MusicTypes.MainMenu);
        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientMenu, 0);
        RudidWeaponManager.OnSetUnitEvent.Raise(ModelType.Zuvez, PersistentDataManager.GetCurrentRudidPK());
    }

    /// <summary>Whether the mission can be flown from here. Otherwise the map comes first: it says what is missing, and leads on after a victory.</summary>
    static bool IsReady(MissionStaticData mission)
    {
        if (HasJustWon || !mission.IsOpen() || !mission.IsInThisVersion() || !MissionCampaign.IsUnlocked(mission.eTierNumber))
            return false;

        var requirements = RecommendationSystemController.Instance.areAllMissionRequirementsSatisfied(mission);
        return !requirements.isMustRequired || RecommendationSystemController.Instance.IsAllRequiremntsSatisfied();   // for the mission checked above
    }

    static void StartMission(MissionStaticData mission)
    {
        CampaignProgress.Choose(mission);
        MissionLaunch.StartWithEnergy();
    }

    static void onMissionBtnClick()
    {
        RUDID_PanelManager.GoToState(CanvasMissionScreen.Name);
        Rudid4HVA.MissionSelectLoad("Mission");
    }

    static void onHangerBtnClick() => RUDID_PanelManager.GoToState(CanvasMenuHanger.Name);

    public override void OnExit() => RudidWeaponManager.Instance?.DestoryModelOnScreenChange();

    protected override void OnDestroyed() => MenuManager.OnEnableUIEvent.Raise(false);
}
