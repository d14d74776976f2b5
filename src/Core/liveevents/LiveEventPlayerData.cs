namespace Kestrova;

/// How far a player has come in live events.
public sealed class LiveEventPlayerData
{
    public int Version;
    public List<StoryEventData> storyEvents = [];
    public List<PlayerMissionData> missionData = [];
    public PlayerMissionData? selectedMission;
    public string deviceToken = "", currentLeagueID = "", currentLeagueTypeID = "";

    /// The player hasn't seen it yet.
    public string reward_need_to_show = "";

    public LiveEventPlayerData() { }

    /// Who he is stands in his save.
    public LiveEventPlayerData(string sPk, string sName, string sFacebookId, string sGamecenterId) { }

    /// What was news to him isn't any more.
    public void ChangeStoryEventUnlockedStated()
    {
        foreach (var seen in storyEvents.Where(one => one.status is EStoryProgress.JustUnlocked or EStoryProgress.JustCompleted))
            seen.status = EStoryProgress.Unlocked;
    }

    public bool IsStoryEventExisted(string storypk) => GetStoryEvent(storypk) != null;
    public StoryEventData? GetStoryEvent(string eventPk) => storyEvents.Find(one => one.pk == eventPk);

    /// Missions that came later than his record.
    public void AddDLCPlayerMissions() => missionData.AddRange(
        StaticDataFinder.GetAllMissions().Where(mission => !missionData.Exists(known => known.pk == mission.pk)).Select(mission => new PlayerMissionData(mission.pk)).ToList());

    public void DeleteRewardShowData()
    {
        reward_need_to_show = "";
        PersistentDataManager.SavePlayerData();
    }

    /// The first one stays.
    public void SaveDeviceToken(string token) => deviceToken = deviceToken == "" ? token : deviceToken;
}
