namespace Kestrova;

/// The current mission, and how often missions were won and lost.
public static partial class PersistentDataManager
{
    static PlayerMissionData? FindMission(string? missionPk) => Player.missionData.Find(mission => mission.pk == missionPk);

    /// A mission that the player's save doesn't know leaves the present one.
    public static void SetCurrentMission(string missionPk, bool isliveevent = false)
    {
        Player.selectedMission = FindMission(missionPk) ?? Player.selectedMission;
        SavePlayerData();
    }

    public static Mission GetCurrentMission(bool isliveevent = false) =>
        Utility.ParseEnum(Mission.None, Player.selectedMission?.pk);

    public static MissionStaticData? GetCurrentMissionStaticData() => StaticDataFinder.GetMission(GetCurrentMission());

    /// Doesn't save: MissionCompleted comes with it.
    public static void SetMissionAttempts(MissionState endState)
    {
        Player.selectedMission?.SetAttempts(endState);
        Player.selectedMission?.SetWinCount(endState);
    }

    /// Once for every finished mission.
    public static void MissionCompleted(MissionState state)
    {
        Player.missionsLostInARow = PlayerMissionData.IsVictory(state) ? 0 : Player.missionsLostInARow + 1;
        Player.MissionsCompletedInARow++;
        Player.missionsSinceLastGoldPurchase++;
        Player.missionsSinceLastUpgradePurchase++;
        SavePlayerData();
    }

    /// Forgets what was reached in it. Doesn't save.
    public static void ClearMissionData(string? missionPK)
    {
        FindMission(missionPK)?.completedObjectives.Clear();
        FindMission(missionPK)?.completedChallenges.Clear();
    }

    public static bool CheckMissionValidForDaliyMission(MissionStaticData? missionData) => missionData?.pk is not (null
        or "Tutorial" or "TutorialAdvanced" or "Small_Town_05" or "RatTrap" or "DuckHunt1" or "DuckHunt2" or "SteelWall");

    public static bool HasSeenAnySlot() => Player.firstAnySlot;

    public static void SawAnySlot()
    {
        Player.firstAnySlot = true;
        SavePlayerData();
    }
}
