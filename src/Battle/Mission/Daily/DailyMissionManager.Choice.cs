namespace Kestrova;

partial class DailyMissionManager
{
    /// <summary>
    /// Picks the next mission, if possible another than the last, and returns its key. Null until the player has won one that can be
    /// flown again.
    /// </summary>
    static string? Choose(StructDailyMission levelSettings, string last)
    {
        var tiers = levelSettings.ListTierProbability.Select(tier => (tier.Probability, Missions: Candidates(tier.CampaignIndex)))
            .Where(tier => tier.Missions.Length > 0).ToArray();
        if (tiers.Length == 0)
            return null;

        var missions = PickTier(tiers);
        string[] others = [.. missions.Where(mission => mission != last)];
        return others.Length > 0 ? PickMission(others) : missions[0];
    }

    static string[] Candidates(eCampaignType tier) =>
    [
        .. from mission in StaticDataFinder.GetAllMissions(GameMode.StoryMode)
        where mission.eTierNumber == tier && PersistentDataManager.CheckMissionValidForDaliyMission(mission)
            && (HVGameVariable.Instance.isAllowNoncompleteMission || PersistentDataManager.CheckMissionComplted(mission))
            && Scene.CanLoad(mission.sceneName)
        select mission.pk,
    ];

    /// <summary>Picks a tier by chance. The shares of tiers without missions go to the others in equal parts.</summary>
    static string[] PickTier((float Probability, string[] Missions)[] tiers)
    {
        var extra = (100 - tiers.Sum(tier => tier.Probability)) / tiers.Length;
        var roll = Game.Current.Random.NextSingle() * 100;
        foreach (var (probability, missions) in tiers)
        {
            roll -= probability + extra;
            if (roll < 0)
                return missions;
        }

        return tiers[^1].Missions;
    }

    static string PickMission(string[] missions) => missions[Game.Current.Random.Next(missions.Length)];
}
