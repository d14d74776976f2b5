namespace Kestrova;

/// <summary>Nothing in the game uses this. Says over the battlefield how the mission has ended, then lets the picture turn black.</summary>
public sealed class CanvasHUDEnd : Component
{
    const float ReadingTime = 4;

    Gradient imageGlow = null!;
    Text textMissionState = null!;

    protected override void OnCreated()
    {
        imageGlow = Owner.Gradient(default, default).Left(0).Right(0).Height(300);
        textMissionState = Owner.Text("", Font.Huge, align: Align.Centre);
        textMissionState.IsOutlined = true;
    }

    public void EndMission(MissionState endState)
    {
        Owner.Active = true;
        if (Owner.ActiveInScene)
            StartTask(DelayedEndMission(endState));
    }

    Steps DelayedEndMission(MissionState endState)
    {
        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientMenu, 0);
        var colour = PlayerMissionData.IsVictory(endState) ? Look.Good : Look.Bad;
        imageGlow.To = colour.Alpha(0.3f);
        textMissionState.Colour = colour;
        textMissionState.Value = CanvasHUDResultsEnd.GetOutcomeKey(PersistentDataManager.GetCurrentMissionStaticData(), endState);
        MessageManagerScript.StopMusicEvent();
        if (endState == MissionState.InProgress)
            RaiseMissionState();

        yield return Seconds(ReadingTime);
        RaiseMissionState();
        RUDID_PanelManager.GoToState("FadeToBlackScreen");
        Prefs.Set("MissionOutcome", $"{endState}");
    }

    /// <summary>Only raises a signal, to which nothing listens. The screen shows the outcome itself.</summary>
    void RaiseMissionState() => MessageManagerScript.NarrativeMessageEvent([textMissionState.Value], duration: 15, repeat: false, repeatDelay: 5);
}
