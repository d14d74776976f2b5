namespace Kestrova;

/// <summary>Starts a mission without the way through the menu.</summary>
public static class MissionStart
{
    /// <summary>Starts a mission with the progress on this device. False for a mission that the catalogue doesn't know.</summary>
    public static bool Play(string id)
    {
        LoadProgress();
        if (StaticDataFinder.GetMission(id) is not { } mission)
            return false;

        PersistentDataManager.gameMode = mission.missionMode;
        PersistentDataManager.SetCurrentMission(id);
        if (mission.missionMode == GameMode.LEMode)
            PersistentDataManager.SetEventRudidData();   // takes the campaign's drone

        if (mission.missionMode == GameMode.PVPMode)
            PrepareMatch(id);

        Scene.Load(mission.sceneName);
        return true;
    }

    /// <summary>Prepares a match against nobody but the clock.</summary>
    static void PrepareMatch(string id)
    {
        StaticAchievementManager.Initialize();
        new SceneObject("Matches").Add<PhotonManager>(manager => manager.IsOffline = true);
        MessageManagerScript.SetupPVPMissionEvent(id, Game.Current.Random.Next(1, int.MaxValue));
    }

    public static void LoadProgress()
    {
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        LocalizationPlatform.LoadLocalization();
        PersistentDataManager.LoadPlayerData("", "");
    }
}
