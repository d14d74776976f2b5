namespace Kestrova;

public sealed class StructDailyMission
{
    /// <summary>Both levels are included.</summary>
    public int MinPlayerLevel, MaxPlayerLevel;

    public int GoldRewardQuantity;
    public int CashRewardQuantity;
    public List<StructTierProbability> ListTierProbability = [];
}
