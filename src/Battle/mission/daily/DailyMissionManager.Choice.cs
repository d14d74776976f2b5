namespace Kestrova;

partial class DailyMissionManager
{
    /// The key of the next one, another than the last where there is a choice. None as long as the player has won nothing that can be flown again.
    static string? Choose(StructDailyMission band, string last)
    {
        var tiers = band.ListTierProbability.Select(tier => (tier.Probability, Missions: Candidates(tier.CampaignIndex)))
            .Where(tier => tier.Missions.Length > 0).ToArray();
        if (tiers.Length == 0)
            return null;
        var missions = Any(tiers);
        string[] others = [.. missions.Where(mission => mission != last)];
        return others.Length > 0 ? Any(others) : missions[0];
    }

    static string[] Candidates(eCampaignType tier) =>
    [
        .. from mission in StaticDataFinder.GetAllMissions(GameMode.StoryMode)
        where mission.eTierNumber == tier && PersistentDataManager.CheckMissionValidForDaliyMission(mission)
            && (HVGameVariable.Instance.isAllowNoncompleteMission || PersistentDataManager.CheckMissionComplted(mission))
            && Scene.CanLoad(mission.sceneName)
        select mission.pk,
    ];

    /// What tiers without missions leave of the chances goes to the others in equal parts.
    static string[] Any((float Probability, string[] Missions)[] tiers)
    {
        var extra = (100 - tiers.Sum(tier => tier.Probability)) / tiers.Length;
        var left = Game.Current.Random.NextSingle() * 100;
        foreach (var (probability, missions) in tiers)
            if ((left -= probability + extra) < 0)
                return missions;
        return tiers[^1].Missions;
    }

    static string Any(string[] missions) => missions[Game.Current.Random.Next(missions.Length)];
}
