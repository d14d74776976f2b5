namespace Kestrova;

/// <summary>The camera's last look: at where the mission was decided, and then the results.</summary>
public sealed partial class MissionManagerScript
{
    /// <summary>Seconds that returning soldiers may take. Some never arrive.</summary>
    const float MaxReturnTime = 20;

    /// <summary>Seconds in which only the radio is heard.</summary>
    const float RadioOnlyTime = 0.5f;

    /// <summary>Seconds until the results if there is nothing to look at.</summary>
    const float ShortResultsDelay = 1;

    /// <summary>Seconds until the results once the last soldier has returned.</summary>
    const float ReturnedDelay = 0.3f;

    const float ReturnSpeedFactor = 2.5f;

    public static readonly Signal OnReachDestinationAfterWin = new();

    public CameraPostionOnMissionEnd m_CameraOnMissionWin = CameraPostionOnMissionEnd.None;
    public CameraPostionOnMissionEnd m_CameraOnMissionLose = CameraPostionOnMissionEnd.None;

    /// <summary>The object that the camera shows at the end, unless the mission chooses another place. After a victory the infected come there, or leave.</summary>
    public SceneObject? moveToLocation;

    /// <summary>Seconds until the results.</summary>
    public float ResultsDelay = 2.3f;

    /// <summary>The field of view at the end, in degrees.</summary>
    public float cameraZoomTo = 2;

    /// <summary>The field of view after a defeat, in degrees; 0 for that of a victory.</summary>
    public float cameraZoomToOnLose;

    /// <summary>Where allied soldiers go after a victory.</summary>
    public DestinationModifier? destinationModifier;

    /// <summary>The number of soldiers who go home.</summary>
    int alivePlayerCount;

    /// <summary>The number of soldiers who have arrived there.</summary>
    int destinationReachPlayerCount;

    void PlayMissionEndSequence(MissionState endState)
    {
        MessageManagerScript.OnHUDVisibilityChangeEvent(false);
        if (cameraLookAt is null)
        {
            After(ShortResultsDelay, GoToResultScreen);
            return;
        }

        var won = IsVictory(endState);
        StartTask(PlayJingle(won));
        var choice = won ? m_CameraOnMissionWin : m_CameraOnMissionLose;
        if (won && choice == CameraPostionOnMissionEnd.AlliesBackToHome)
            SetAlliesBackToHome();
        else
        {
            After(ResultsDelay, GoToResultScreen);
            if (won)
                DoorController.OnDoorCloseEvent.Raise();
        }

        var fieldOfView = !won && cameraZoomToOnLose > 0 ? cameraZoomToOnLose : cameraZoomTo;
        if (won && choice == CameraPostionOnMissionEnd.FixPosition && moveToLocation != null)
        {
            StartTask(Accompany(moveToLocation, fieldOfView));
            StartTask(TurnCameraUntilVisible(moveToLocation.Position));
        }
        else if (PlaceOf(choice, won) is { } position)
            StartTask(Glide(position, fieldOfView));
    }

    /// <summary>Plays the jingle, after the radio's first words. A match has none.</summary>
    Steps PlayJingle(bool won)
    {
        if (!IsMatch)
            yield return Seconds(RadioOnlyTime);

        AudioManagerScript.PlayAudioClipByName(won
            ? AudioManagerScript.CLIP_NAME_INGAME_WIN_STINGER
            : AudioManagerScript.CLIP_NAME_INGAME_LOSE_STINGER);
    }

    Vector3? PlaceOf(CameraPostionOnMissionEnd choice, bool won) => choice switch
    {
        CameraPostionOnMissionEnd.LastEnemyKillLocation => NullIfUnset(lastEnemyKilledLocation),
        CameraPostionOnMissionEnd.LastAliiedKiller =>
            lastEnemyKiller.NullIfDestroyed()?.Position ?? NullIfUnset(lastEnemyKillerLocation) ?? moveToLocation?.Position,   // the enemy who killed an ally or got through
        CameraPostionOnMissionEnd.LastAlliedDie => FallenAllyPosition,
        CameraPostionOnMissionEnd.None when !won => FallenAllyPosition,
        CameraPostionOnMissionEnd.AlliesBackToHome when !won => null,
        _ => moveToLocation?.Position,
    };

    Vector3? FallenAllyPosition => lastAlliesKilled.NullIfDestroyed()?.Position ?? NullIfUnset(lastAlliesKilledLocation) ?? moveToLocation?.Position;

    static Vector3? NullIfUnset(Vector3 position) => position == default ? null : position;

    void SetAlliesBackToHome()
    {
        var soldiers = destinationModifier is { potentialDestinations.Count: > 0 }
            ? FindUnitsWithTagInLayer("Soldier", LayerType.Ally).FindAll(IsLiving)
            : [];
        alivePlayerCount = soldiers.Count;
        destinationReachPlayerCount = 0;
        if (soldiers.Count == 0)
        {
            DoorController.OnDoorCloseEvent.Raise();
            After(ShortResultsDelay, GoToResultScreen);
            return;
        }

        OnReachDestinationAfterWin.ReplaceAll(playerReachDestination);
        After(MaxReturnTime, GoToResultScreen);
        foreach (var soldier in soldiers)
        {
            soldier.Get<AISoldierControllerScript>()?.AllowAnimationToPlay();   // although the mission is over
            if (soldier.Get<AgentPathFollowScript>() is { } follower)
            {
                follower.m_SpeedDefault *= ReturnSpeedFactor;
                follower.ModifyDestination(destinationModifier!);
            }

            soldier.Get<AgentTankPhysicsMoveScript>()?.StartTheAgentAgain();
        }
    }

    /// <summary>Runs for each soldier who has come home. The results follow the last one.</summary>
    public void playerReachDestination()
    {
        destinationReachPlayerCount++;
        if (destinationReachPlayerCount != alivePlayerCount)
            return;

        DoorController.OnDoorCloseEvent.Raise();
        CancelCall(GoToResultScreen);
        After(ReturnedDelay, GoToResultScreen);
    }

    /// <summary>Opens the results. Those of a match are in the menu.</summary>
    public void GoToResultScreen() =>
        RUDID_PanelManager.GoToState(IsMatch ? PVP_MultiplayerData.GetScreenName(eScreen.MatchEnd) : CanvasHUDResultsMain.Name);
}
