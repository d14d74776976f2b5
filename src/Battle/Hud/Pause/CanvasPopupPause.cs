namespace Kestrova;

/// <summary>The pause menu: the mission's goals, switches for sound and music, and buttons to go on or to quit.</summary>
public sealed partial class CanvasPopupPause : Q_Panel
{
    public const string Name = "CanvasPopupPause";

    static string MissionPK => $"{PersistentDataManager.GetCurrentMission()}";

    /// <summary>A mission that is decided ends by itself in a moment.</summary>
    static bool CanQuit => !IsLesson && MissionManagerScript.GetMissionState() != MissionState.INtransit;

    /// <summary>True in the first missions, which teach until they were won once.</summary>
    static bool IsLesson => !PersistentDataManager.AreLessonsSkipped
        && PersistentDataManager.GetCurrentMission() is Mission.Story_T1_M1 or Mission.Challenge_T1_C1 or Mission.Challenge_T1_C2
        && !PersistentDataManager.CheckMissionEventCompleted(MissionPK);

    /// <summary>True where the player may sign in: those who have won elsewhere needn't learn to fly again.</summary>
    static bool CanSignIn => PersistentDataManager.GetCurrentMission() == Mission.Challenge_T1_C1 && IsLesson
        && !PersistentDataManager.PlayerConnectedToFacebook() && OnlineServices.Url != "";

    protected override void OnCreated()
    {
        base.OnCreated();
        MessageManagerScript.CameraBlurEvent(true);
    }

    public void Resume()
    {
        OnClose();
        MessageManagerScript.UnPauseGameEvent();
        MessageManagerScript.CameraBlurEvent(false);
    }

    /// <summary>Leaves the mission, which counts as a defeat.</summary>
    void OnButton_Quit()
    {
        if (PersistentDataManager.IsMatch)
        {
            Resume();
            MissionManagerScript.LeaveMatch();
            return;
        }

        Rudid4HVA.MissionResult = HVENUM.MissionQuit;
        OnClose();
        MissionManagerScript.SaveStatistics();
        MissionManagerScript.Instance?.OnMissionEnd(MissionState.Invalid);
        MessageManagerScript.MissionEndEvent(MissionState.Invalid);
        if (PersistentDataManager.GetCurrentMissionStaticData() is { } mission)
            Prefs.Set(mission.nameKey, nameof(MissionState.InProgress));   // nothing in the game reads this

        if (PluginKeyMaster.Instance.OnlineMode)
            GameSync.SaveGameOnServer();

        Time.Scale = 1;
        AudioManagerScript.TransitionToDefaultSnapShot();
        RUDID_PanelManager.GoToState(CanvasHUDResultsMain.Name);
    }

    static void OnButton_SFXToggle(bool isOn)
    {
        var isMuted = MyAudioSettings.ToggleSound();
        if (isMuted)
            AudioManagerScript.StopAllSfx();
    }

    static void OnButton_MusicToggle(bool isOn)
    {
        var isMuted = MyAudioSettings.ToggleMusic();
        if (isMuted)
            AudioManagerScript.StopMusic();
        else
            CanvasHUDMain.PlayGameMusic();
    }
}
