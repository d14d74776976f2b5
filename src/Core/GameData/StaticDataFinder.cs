/*
 * Gives typed access to the tables that StaticDataManager fills. Single lookups go through GetInfo
 * and whole tables through GetAll; the other methods choose the table and class, and some filter
 * the result. The class asked for must fit the records of that table, because a mismatch looks the
 * same as a missing record. Nothing is cached here, so each call sees the catalogue as it is at
 * that moment, and before loading it finds nothing.
 */
namespace Kestrova;

/// <summary>Finds records of the catalogue. What isn't there gives null or an empty list.</summary>
public static partial class StaticDataFinder
{
    /// <summary>
    /// GetItem already answers null for a null id and for the text "null"; the cast adds null for a
    /// record of another class.
    /// </summary>
    static T? GetInfo<T>(string mapKey, string? id) where T : class => StaticDataManager.GetItem(mapKey, id) as T;

    /// <summary>
    /// Builds a new list on each call, so callers may sort or trim it without touching the table,
    /// but the records in it are the shared ones. The order is that of GetItemsForModel: by sort
    /// value where records have one, otherwise as stored.
    /// </summary>
    static List<T> GetAll<T>(string mapKey) where T : class =>
        [.. (StaticDataManager.GetItemsForModel(mapKey) ?? []).OfType<T>()];

    public static RudidStaticData? GetRudid(string id) => GetInfo<RudidStaticData>(RudidStaticDataMap.DRONEKEY, id);
    public static List<RudidStaticData> GetAllDrones() => GetAll<RudidStaticData>(RudidStaticDataMap.DRONEKEY);

    public static WeaponStaticData? GetWeapon(string id) => GetInfo<WeaponStaticData>(RudidStaticDataMap.WEAPONKEY, id);
    public static List<WeaponStaticData> GetAllWeapons() => GetAll<WeaponStaticData>(RudidStaticDataMap.WEAPONKEY);

    public static MissionStaticData? GetMission(string id) => GetInfo<MissionStaticData>(RudidStaticDataMap.MISSIONKEY, id);
    /// <summary>
    /// The name of the enum member must equal the mission's key, including case. Renaming a member
    /// without changing the data makes this return null.
    /// </summary>
    public static MissionStaticData? GetMission(Mission idEnum) => GetMission(idEnum.ToString());
    public static List<MissionStaticData> GetAllMissions() => GetAll<MissionStaticData>(RudidStaticDataMap.MISSIONKEY);
    public static List<MissionStaticData> GetAllMissions(GameMode _gMode) =>
        GetAllMissions().FindAll(mission => mission.missionMode == _gMode);

    public static AchievementStaticData? GetAchievementFromPK(string pk) =>
        GetInfo<AchievementStaticData>(RudidStaticDataMap.ACHIEVEMENTKEY, pk);

    /// <summary>Achievements alone, without challenges and objectives, and without those that nobody can reach yet.</summary>
    public static List<AchievementStaticData> GetAllAchievements() =>
        GetAll<AchievementStaticData>(RudidStaticDataMap.ACHIEVEMENTKEY)
            .FindAll(record => record.type == AchievementType.Achievement && record.IsAvailable);

    /// <summary>
    /// Null means either that the mission is unknown or that it has no objective; callers can't
    /// tell which.
    /// </summary>
    public static AchievementStaticData? GetObjectiveFromMission(string missionPK) => GetMission(missionPK)?.objective;

    /// <summary>The objective in a list; null when there is none.</summary>
    public static List<AchievementStaticData>? GetObjectivesFromMission(string missionPK) =>
        GetObjectiveFromMission(missionPK) is { } objective ? [objective] : null;

    /// <summary>Always empty: missions have no challenges of their own.</summary>
    public static List<AchievementStaticData> GetChallengesFromMission(string missionPK) => [];
    /// <summary>
    /// The result is null for every mission and challenge, so callers have to cope without a
    /// reward.
    /// </summary>
    public static RewardStaticData? GetChallengeRewardForMission(MissionStaticData mission, AchievementStaticData challenge) =>
        null;

    public static List<RankingStaticData> GetAllRanks() => GetAll<RankingStaticData>(RudidStaticDataMap.RANKINGKEY);

    public static GiftStaticData? GetGift(string id) => GetInfo<GiftStaticData>(RudidStaticDataMap.GIFTKEY, id);
    public static List<GiftStaticData> GetAllGifts() => GetAll<GiftStaticData>(RudidStaticDataMap.GIFTKEY);

    public static ItemAttributeStaticData? GetItemAttribute(string id) =>
        GetInfo<ItemAttributeStaticData>(RudidStaticDataMap.ITEMATTRIBUTEKEY, id);

    public static GlobalConstantStaticData? GetGlobalConstant(string id) =>
        GetInfo<GlobalConstantStaticData>(RudidStaticDataMap.GLOBALCONSTANTKEY, id);

    /// <summary>All languages of the game, each with its texts.</summary>
    public static List<LanguageBibleStaticData> GetAllLocalisationBibles() =>
        GetAll<LanguageBibleStaticData>(RudidStaticDataMap.LOCALIZATIONBIBLEKEY);

    public static StoryEventStaticData? GetStoryEvent(string id) =>
        GetInfo<StoryEventStaticData>(RudidStaticDataMap.STORYEVENTKEY, id);

    public static List<PVP_ChallengesData> GetAllPVPChallengs() =>
        GetAll<PVP_ChallengesData>(RudidStaticDataMap.PVPCHALLENGSKEY);
}
