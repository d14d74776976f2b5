namespace Kestrova;

public sealed class StructDailyMission
{
    /// Both levels are included.
    public int MinPlayerLevel, MaxPlayerLevel;

    public int GoldRewardQuantity, CashRewardQuantity;
    public List<StructTierProbability> ListTierProbability = [];
}
