namespace Kestrova;

/// <summary>Takes the mission from the decision to the results.</summary>
public sealed partial class MissionManagerScript
{
    const float MissionEndDelay = 1.5f;

    /// <summary>
    /// Ends the mission a moment later. Of several requests at once the last counts. <paramref name="isMatchOver"/> matters only in matches against
    /// others: true when the match has ended for all players, false when only this player's flight has.
    /// </summary>
    public void EndMission(MissionState endState, bool isMatchOver = false)
    {
        InGameFtueManager.self?.EnableFtueContainer(false);
        InGameFtueManager.self?.AfterMissionComplete();
        StopTask(nameof(DelayedMissionEnd));
        StartTask(DelayedMissionEnd(endState, isMatchOver));
    }

    /// <summary>Waits a moment, turns the camera to the last look, and ends the mission by <see cref="DelayedEndMission"/>.</summary>
    Steps DelayedMissionEnd(MissionState endState, bool isMatchOver)
    {
        SetState(MissionState.INtransit);
        yield return Seconds(MissionEndDelay);
        if (IsMatch && PhotonManager.IsInitialized && !isMatchOver)
        {
            if (endState == MissionState.Failed_RudidKilled)
            {
                MessageManagerScript.PVPGamePreviewResult(MissionState.PVP_Preview_Result);
                yield return NextFrame;
            }

            EndMatchIfOffline();   // in an offline match this calls EndMission again, which stops this task at its next wait
            yield return NextFrame;
            yield return NextFrame;
        }

        Game.Current.Log.Note($"END MISSION EVENT, STATE:{endState}");
        if (IsVictory(endState))
            ChooseAbandonedVehicle();

        PlayMissionEndSequence(endState);
        DelayedEndMission(endState);   // ends the mission now
    }

    /// <summary>Ends the mission now, and saves everything together: if the program is killed, the mission has ended as a whole or not at all.</summary>
    void DelayedEndMission(MissionState endState)
    {
        using var _ = PersistentDataManager.SaveTogether();
        var mission = Currentmissiondata;
        var end = Judge(mission?.type ?? missionType.None, endState);
        var won = IsVictory(end);
        if (won)
        {
            if (!IsMatch || PVP_ChallengesManager.Self.MultiplayerData.HasWon)   // everybody completes a match, and one player wins it
                CountVictory();

            LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.GENERIC_PN, clearAll: true);   // replaces the reminder of this mission
        }

        SaveStatistics();

        MessageManagerScript.MissionEndingEvent(end);
        if (mission != null)
            Rudid_Analytics_Adapter.TrackAllUsedEnhancements(mission, won);

        SetState(end);
        if (mission != null)
            Prefs.Set(mission.nameKey, $"{end}");

        MessageManagerScript.MissionEndEvent(end);
        if (won)
            StartAftermath();

        if (PersistentDataManager.playerData != null)
            PersistentDataManager.MissionCompleted(end);

        MessageManagerScript.AchievementActivationEvent(ActivationContext.MissionEnd);
        if (won && mission is { objective: null })
            PersistentDataManager.SetMissionEventCompleted(mission, isInGame: true, isCommingSoon: false);   // AddCompletedObjective does it for missions with an objective

        if (PersistentDataManager.playerData != null)
            StatManagerScript.Instance.AddStatsToProgress();

        if (!IsMatch)
            Report(mission?.type ?? missionType.None, won);
    }

    /// <summary>Missions of survival, and for a score, are won by lasting until the player's side falls.</summary>
    static MissionState Judge(missionType type, MissionState end) => (type, end) switch
    {
        (missionType.Survival, MissionState.Failed_RudidKilled or MissionState.Failed_AlliesKilled
            or MissionState.Failed_AlliesDefeated or MissionState.Failed_VanDestroyed) => MissionState.Completed_Survival,
        (missionType.Score, MissionState.Failed_RudidKilled or MissionState.Failed_AlliesKilled
            or MissionState.Failed_AlliesDefeated or MissionState.Failed_TimeExpired
            or MissionState.Failed_VanDestroyed) => MissionState.Completed,
        _ => end,
    };

    static void CountVictory()
    {
        var saved = Stat("AllSoldierAlliesRemaining");
        AddToStatistic("AllSurvivalsSaved", saved);
        AddToStatistic("MissionCompleted");
        if (PersistentDataManager.gameMode == GameMode.StoryMode && saved > 0 && saved == Stat("AllSoldierAlliesSpawned"))
            AddToStatistic("MissionCompleteWithoutlosingSurvivors");

        if (PersistentDataManager.isRudidHaveCannon && !PersistentDataManager.isOverhit)
            AddToStatistic("MissionCompleteWithoutOverheat");
    }

    /// <summary>Keeps figures for the results, which come when the statistics are gone.</summary>
    public static void SaveStatistics()
    {
        SetStatistic("MissionDuration", MissionTime);
        Prefs.Set("MissionDuration", MissionTime);
        var tanks = (int)Stat("TankEnemiesKilledByPlayer");
        var vehicles = (int)Stat("AllVehicleEnemiesKilledByPlayer");
        Prefs.Set("InfantryKills", (int)Stat("AllSoldierEnemiesKilledByPlayer"));
        Prefs.Set("TanksDestroyed", tanks);
        Prefs.Set("VehiclesDestroyed", vehicles - tanks);
        Prefs.Set("MissionScore", (int)Stat("MissionScore"));
    }

    static void Report(missionType type, bool won)
    {
        var mode = PersistentDataManager.gameMode;
        RudidFireBaseEvent.MessionEnd(mode, new()
        {
            ["Mode"] = $"{mode}",
            ["Mission_Type"] = mode == GameMode.LEMode && CurrentEvent is { } current
                ? current.modeData.EventConfig
                : $"{type}",
            ["Result"] = won ? "1" : "0",
            ["Time_to_complete"] = $"{MissionTimeElapsed}",   // in a match, also the time of pauses
            ["Player_level"] = $"{PersistentDataManager.GetPlayerLevel()}",
        });
    }
}
