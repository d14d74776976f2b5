namespace Kestrova;

/// <summary>A calendar of rewards, as its file tells it.</summary>
public sealed class HV_RewardData
{
    public HV_DailyRewardConfig Configuration = new();
    public List<HV_RewardSetDataCollection> DailyRewardSetDataCollection = [];
}
