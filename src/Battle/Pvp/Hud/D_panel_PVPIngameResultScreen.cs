using static Kestrova.PVP_PlayerTriggers;

namespace Kestrova;

/// <summary>Shows players who have finished, or have no time left, how the others do until the match ends for everybody.</summary>
public sealed partial class D_panel_PVPIngameResultScreen : Q_Panel
{
    /// <summary>Seconds in which the last standings can be read.</summary>
    const float MatchEndDelay = 3;

    /// <summary>Seconds from the mission's end until the picture turns black.</summary>
    const float BlackoutDelay = 1;
    const float FadeTime = 2;

    readonly Dictionary<int, D_Panel_PlayerInageInfoCard> m_listPlayerCard = [];
    bool bMatchEnd;

    static PVP_ChallengesManager Match => PVP_ChallengesManager.Self;
    static PVP_MultiplayerData MultiplayerData => Match.MultiplayerData;
    static float TimeRemaining => Match.MissionDuration - MissionManagerScript.MissionTimeElapsed;

    protected override void OnStarted()
    {
        Listen(PhotonConnectionHandler.OnPictureDownloaded, details => m_listPlayerCard.GetValueOrDefault(details.an)?.SetPofilePic());
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
        Listen(PhotonManager.OnPlayerConnected, (_, _, _) => ShowCards());
        Listen(PhotonManager.OnPlayerDisconnected, (_, _, _) => ShowCards());
        ShowCards();
        ShowTime();
        PoolManagerScript.DestroyCopies();
        Every(1, UpdatePerSecond);
        AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_Mission_End);
        LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.PVP_INACTIVE, null, clearAll: false);
        Report();
    }

    /// <summary>Shows the standings only to players in the room. Outside it nobody knows their place, and the match may be gone.</summary>
    protected override void OnFrame() => page.Active = PhotonManager.IsOfflineMode || PhotonManager.IsUserConnectedToRoom;

    static void Report()
    {
        var rank = PhotonManager.IsUserConnectedToRoom ? MultiplayerData.GetPlayerRank(MultiplayerData.MyActorNumber) : -1;
        RudidFireBaseEvent.MessionEnd(GameMode.PVPMode, new()
        {
            ["Mode"] = $"{GameMode.PVPMode}",
            ["Mission_Type"] = Match.MissionKey,
            ["Result"] = rank == 1 ? "1" : "0",
            ["Time_to_complete"] = $"{Match.MissionDuration - Math.Max(0, (int)TimeRemaining)}",
            ["Player_level"] = $"{PersistentDataManager.GetPlayerLevel()}",
            ["PVP_RANK"] = $"{rank}",
        });
    }

    static bool HaveAll(eTriggers trigger) => MultiplayerData.HaveAllPlayersHasTrigger(trigger, bIgnoreBots: false);

    void UpdatePerSecond()
    {
        AudioManagerScript.StopAudioClipByName(AudioManagerScript.CLIP_PVP_MissionEndCountDown);
        if (TimeRemaining <= 0 || HaveAll(eTriggers.PreviewResult) || HaveAll(eTriggers.IsTargetAchieved))
        {
            bMatchEnd = true;
            CancelCalls();
            After(MatchEndDelay, FadeOut);
            Every(MatchEndDelay, GoToMatchEnd);   // again when the master was away at that moment
        }
        else
            AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_MissionEndCountDown);

        ShowCards();
        ShowTime();
    }

    /// <summary>The master ends the match for everybody. Without others the player does.</summary>
    void GoToMatchEnd()
    {
        if (PhotonManager.IsOfflineMode || (PhotonManager.IsMaster && PhotonManager.Screen <= eScreen.ResultPreview))
            PhotonManager.SwitchToScreen(eScreen.MatchEnd, forAll: true, isForced: true);
    }

    void OnMissionEnd(MissionState endState)
    {
        CancelCalls();
        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientMenu, 0);
        MessageManagerScript.StopMusicEvent();
        Prefs.Set("MissionOutcome", $"{MissionManagerScript.GetMissionState()}");
        After(BlackoutDelay, OpenMatchEnd);   // this screen turns the picture black
    }

    void OpenMatchEnd() => CallFunction(PanelFunctions.GoToState, PVP_MultiplayerData.GetScreenName(eScreen.MatchEnd));
}
