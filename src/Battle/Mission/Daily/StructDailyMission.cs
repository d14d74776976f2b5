namespace Kestrova;

/// <summary>The rewards of daily missions, and the tiers that they come from, for players of a range of levels.</summary>
public sealed class StructDailyMission
{
    public int MinPlayerLevel;

    /// <summary>Players of this level still get the mission.</summary>
    public int MaxPlayerLevel;

    public int GoldRewardQuantity;
    public int CashRewardQuantity;
    public List<StructTierProbability> ListTierProbability = [];
}
