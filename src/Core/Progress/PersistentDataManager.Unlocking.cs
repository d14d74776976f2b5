namespace Kestrova;

/// <summary>A won mission opens the next ones.</summary>
public static partial class PersistentDataManager
{
    /// <summary>Moves a mission from locked to just unlocked, and from there to unlocked. False when it was unlocked already.</summary>
    public static bool UnlockMission(MissionStaticData missionData, bool saveImmediate, bool isliveevent = false)
    {
        var mission = GetOrCreateStatus(missionData.pk);
        if (mission.status > EStoryProgress.JustUnlocked)
            return false;

        if (mission.IsLocked)
        {
            mission.visited = false;
            Rudid_Analytics_Adapter.TrackMissionData(AnalyticEvents.Mission_Unlocked, missionData);
        }

        mission.status++;
        if (saveImmediate)
            SavePlayerData();

        return true;
    }

    /// <summary>Notes that a mission was just won; without <paramref name="isInGame"/>, that the player has seen the results of the victory.</summary>
    public static void SetMissionEventCompleted(string missionPk, bool isInGame) =>
        SetMissionEventCompleted(StaticDataFinder.GetMission(missionPk), isInGame, false);

    /// <summary>
    /// Notes that a mission was just won (<paramref name="isInGame"/>), or that the missions after a won one have come with a new version of
    /// the game (<paramref name="isCommingSoon"/>). With neither, the player has seen the results of the victory.
    /// </summary>
    public static void SetMissionEventCompleted(MissionStaticData? missionData, bool isInGame, bool isCommingSoon)
    {
        using var _ = SaveTogether();
        if (GetOrCreateMissionEventData(missionData) is not { } mission)
            return;

        if (isInGame || isCommingSoon)
        {
            if (mission.IsCompleted && !isCommingSoon)
                return;

            mission.status = EStoryProgress.JustCompleted;
            CompleteMission(missionData!);
        }
        else if (mission.status == EStoryProgress.Completed)
            return;
        else
            mission.status = EStoryProgress.Completed;

        SavePlayerData();
    }

    static void CompleteMission(MissionStaticData mission)
    {
        if (FindPlayerMission(mission.pk) is { } missionData)
            missionData.ISComplete = true;

        foreach (var next in mission.unlockedMissions)
        {
            UnlockMission(next, false);
            GoOnWithTutorial(next);
        }

        if (mission.missionPkAsEnum == Mission.Challenge_T1_C14)
            MessageManagerScript.IncStatEvent("CompleteAllImminentThreatsInOneChapter", 1, UniqueUnitType.None);
    }

    /// <summary>The first victory leads to the home screen, the first mission of the story to its own lesson.</summary>
    static void GoOnWithTutorial(MissionStaticData unlockedMission)
    {
        if (!IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.First_ImminentThreat))
        {
            SetFTUETutorialStateComplete(eFTUE_SAVE_STATE.First_ImminentThreat);
            LoadedPlayerData.FtueSaveState = eFTUE_SAVE_STATE.ImminentThreat;
            FtueNextScene = RUDID_PanelManager.HomeScreenName;
        }
        else if (IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.ImminentThreat)
            && !IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.First_Living_Hell)
            && unlockedMission.pk == nameof(Mission.Story_T1_M1))
        {
            SetFTUETutorialStateComplete(eFTUE_SAVE_STATE.First_WeaponUpgrade);
            LoadedPlayerData.FtueSaveState = eFTUE_SAVE_STATE.First_Living_Hell;
        }
    }
}
