namespace Kestrova;

/// <summary>The current mission, and how often missions were won and lost.</summary>
public static partial class PersistentDataManager
{
    static PlayerMissionData? FindPlayerMission(string? missionPk) => LoadedPlayerData.missionData.Find(mission => mission.pk == missionPk);

    /// <summary>Selects a mission. If the save doesn't know it, the present one stays.</summary>
    public static void SetCurrentMission(string missionPk, bool isliveevent = false)
    {
        LoadedPlayerData.selectedMission = FindPlayerMission(missionPk) ?? LoadedPlayerData.selectedMission;
        SavePlayerData();
    }

    public static Mission GetCurrentMission(bool isliveevent = false) =>
        Utility.ParseEnum(Mission.None, LoadedPlayerData.selectedMission?.pk);

    public static MissionStaticData? GetCurrentMissionStaticData() => StaticDataFinder.GetMission(GetCurrentMission());

    /// <summary>Counts a victory or a defeat of the selected mission. Doesn't save, since <see cref="MissionCompleted"/> follows and does.</summary>
    public static void SetMissionAttempts(MissionState endState)
    {
        LoadedPlayerData.selectedMission?.SetAttempts(endState);
        LoadedPlayerData.selectedMission?.SetWinCount(endState);
    }

    /// <summary>Counts a finished mission. Call it once for each.</summary>
    public static void MissionCompleted(MissionState state)
    {
        LoadedPlayerData.missionsLostInARow = PlayerMissionData.IsVictory(state) ? 0 : LoadedPlayerData.missionsLostInARow + 1;
        LoadedPlayerData.MissionsCompletedInARow++;   // all finished missions, despite the name: defeats count, too
        LoadedPlayerData.missionsSinceLastGoldPurchase++;
        LoadedPlayerData.missionsSinceLastUpgradePurchase++;
        SavePlayerData();
    }

    /// <summary>Forgets which goals of a mission were reached. Doesn't save.</summary>
    public static void ClearMissionData(string? missionPK)
    {
        FindPlayerMission(missionPK)?.completedObjectives.Clear();
        FindPlayerMission(missionPK)?.completedChallenges.Clear();
    }

    public static bool CheckMissionValidForDaliyMission(MissionStaticData? missionData) => missionData?.pk is not (null
        or "Tutorial" or "TutorialAdvanced" or "Small_Town_05" or "RatTrap" or "DuckHunt1" or "DuckHunt2" or "SteelWall");

    /// <summary>Whether the player has seen the hint on slots that take any weapon.</summary>
    public static bool HasSeenAnySlot() => LoadedPlayerData.firstAnySlot;

    public static void SawAnySlot()
    {
        LoadedPlayerData.firstAnySlot = true;
        SavePlayerData();
    }
}
