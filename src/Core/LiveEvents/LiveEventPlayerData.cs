namespace Kestrova;

/// <summary>Nothing in the game uses this. How far a player has come in live events.</summary>
public sealed class LiveEventPlayerData
{
    public int Version;
    public List<StoryEventData> storyEvents = [];
    public List<PlayerMissionData> missionData = [];
    public PlayerMissionData? selectedMission;
    public string deviceToken = "";
    public string currentLeagueID = "";
    public string currentLeagueTypeID = "";

    /// <summary>A reward that the player hasn't seen yet.</summary>
    public string reward_need_to_show = "";

    public LiveEventPlayerData() { }

    /// <summary>The parameters aren't read: the player's save has them.</summary>
    public LiveEventPlayerData(string sPk, string sName, string sFacebookId, string sGamecenterId) { }

    /// <summary>Marks missions that were just unlocked or just won as unlocked. Nothing calls this method.</summary>
    public void ChangeStoryEventUnlockedStated()
    {
        foreach (var newMission in storyEvents.Where(storyEvent => storyEvent.status is EStoryProgress.JustUnlocked or EStoryProgress.JustCompleted))
            newMission.status = EStoryProgress.Unlocked;
    }

    public bool IsStoryEventExisted(string storypk) => GetStoryEvent(storypk) != null;
    public StoryEventData? GetStoryEvent(string eventPk) => storyEvents.Find(storyEvent => storyEvent.pk == eventPk);

    /// <summary>Adds missions that are newer than this record.</summary>
    public void AddDLCPlayerMissions()
    {
        var newMissions = StaticDataFinder.GetAllMissions().FindAll(mission => !missionData.Exists(data => data.pk == mission.pk));
        missionData.AddRange(newMissions.Select(mission => new PlayerMissionData(mission.pk)));
    }

    public void DeleteRewardShowData()
    {
        reward_need_to_show = "";
        PersistentDataManager.SavePlayerData();
    }

    /// <summary>Keeps the first token; later ones are ignored.</summary>
    public void SaveDeviceToken(string token)
    {
        if (deviceToken == "")
            deviceToken = token;
    }
}
