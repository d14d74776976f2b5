namespace Kestrova;

public sealed class StructDailyMission
{
    /// Both belong to it.
    public int MinPlayerLevel, MaxPlayerLevel;

    public int GoldRewardQuantity, CashRewardQuantity;
    public List<StructTierProbability> ListTierProbability = [];
}
