namespace Kestrova;

/// The rewards that missions, achievements and ranks name.
public static class MissionRewardSOData
{
    public static List<MissionRewardData> GetGameRewardList() =>
        DataRows.Read<MissionRewardData>("GameReward.json", "MissionRewardList");
}
