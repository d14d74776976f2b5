namespace Kestrova;

/// <summary>The rewards that missions, achievements and ranks name.</summary>
public static class MissionRewardSOData
{
    public static List<MissionRewardData> GetGameRewardList() =>
        DataRows.Read<MissionRewardData>("GameReward.json", "MissionRewardList");
}
