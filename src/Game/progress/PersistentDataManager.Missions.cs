namespace Kestrova;

public static partial class PersistentDataManager
{
    public static bool CheckMissionEventCompleted(string missionPk, bool liveEvent) => false;

    public static void SetCurrentMission(string missionPk, bool liveEvent) { }

    /// By campaign, all tiers in their order.
    public static Dictionary<GameMode, List<structTierWiseMissionCount>> m_MissionCountData
    {
        get
        {
            var tiers = StaticDataFinder.GetAllMissions()
                .Where(mission => mission.eTierNumber != eCampaignType.NONE)
                .GroupBy(mission => mission.eTierNumber).OrderBy(tier => tier.Key).ToArray();
            return new[] { GameMode.ChallengMode, GameMode.StoryMode }.ToDictionary(mode => mode, mode => tiers
                .Select(tier => new structTierWiseMissionCount(tier.Key, tier.Count(mission => mission.missionMode == mode)))
                .ToList());
        }
    }
}
