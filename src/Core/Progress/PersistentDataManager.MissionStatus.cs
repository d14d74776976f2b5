namespace Kestrova;

/// <summary>Where missions stand: locked, open or won. The flags for live events make no difference.</summary>
public static partial class PersistentDataManager
{
    const string Tutorial = "Tutorial";

    public static StoryEventData? GetMissionStatusData(MissionStaticData curMissionData) =>
        LoadedPlayerData.GetStoryEvent(curMissionData.pk);

    /// <summary>The status of a mission: locked, open or won. A mission that the save doesn't know yet is added.</summary>
    public static StoryEventData? GetOrCreateMissionEventData(MissionStaticData? curMissionData, bool isliveevent = false)
    {
        if (curMissionData != null)
            return GetOrCreateStatus(curMissionData.pk);

        Game.Current.Log.Error("GetOrCreateMissionEventData was called without a mission.");
        return null;
    }

    static StoryEventData GetOrCreateStatus(string key)
    {
        if (LoadedPlayerData.GetStoryEvent(key) is { } storyEvent)
            return storyEvent;

        var newEvent = new StoryEventData(key);
        LoadedPlayerData.storyEvents.Add(newEvent);
        SavePlayerData();
        return newEvent;
    }

    public static bool CheckMissionUnlocked(MissionStaticData? missionData, bool isliveevent = false) =>
        missionData != null && (missionData.pk == Tutorial || CheckMissionEventUnlocked(missionData.pk));

    public static bool CheckMissionEventUnlocked(string missionPk, bool isliveevent = false) =>
        LoadedPlayerData.GetStoryEvent(missionPk)?.IsLocked == false;

    public static bool CheckMissionEventJustUnlocked(string missionPk, bool isliveevent = false) =>
        LoadedPlayerData.GetStoryEvent(missionPk)?.IsJustUnlocked == true;

    /// <summary>Whether a mission is open, just now or for longer, and not won yet.</summary>
    public static bool CheckMissionEventUnlockedJustUnlock(string missionPk, bool isliveevent = false) =>
        LoadedPlayerData.GetStoryEvent(missionPk)?.IsUnlockedJustUnlock == true;

    /// <summary>Whether the save says that the mission is won. <see cref="CheckMissionEventCompleted(string, bool)"/> also needs the mission to be in the catalogue.</summary>
    public static bool CheckMissionEventComplete(string missionPk) => LoadedPlayerData.GetStoryEvent(missionPk)?.IsCompleted == true;

    public static bool CheckMissionComplted(MissionStaticData? missionData) =>
        missionData?.pk == Tutorial || CheckMissionEventCompleted(missionData);

    public static bool CheckMissionEventCompleted(string missionPk, bool liveevent = false) =>
        CheckMissionEventCompleted(StaticDataFinder.GetMission(missionPk));

    public static bool CheckMissionEventCompleted(MissionStaticData? missionData, bool isLiveevent = false) =>
        missionData != null && CheckMissionEventComplete(missionData.pk);

    public static bool CheckMissionEventJustCompleted(MissionStaticData? missionData) =>
        missionData != null && LoadedPlayerData.GetStoryEvent(missionData.pk)?.IsJustCompleted == true;

    /// <summary>Notes that the player has seen the mission's story. Doesn't save.</summary>
    public static void SetMissionVisited(MissionStaticData? mission)
    {
        if (mission != null)
            SetMissionEventVisited(mission.pk);
    }

    /// <summary>Notes that the player has seen the mission's story. Doesn't save.</summary>
    public static void SetMissionEventVisited(string missionPk) => GetOrCreateStatus(missionPk).visited = true;
}
