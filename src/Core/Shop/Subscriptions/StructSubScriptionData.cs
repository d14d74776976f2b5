namespace Kestrova;

/// <summary>The terms of a subscription: what it brings, as the data file holds it. Despite the name, it is a class.</summary>
public sealed class StructSubScriptionData
{
    /// <summary>The key of its bundle.</summary>
    public string Id = "";

    /// <summary>Given once, with the purchase.</summary>
    public List<HV_BaseRawRewardData> Rewards = [];

    /// <summary>The factor on the usual cash of missions that the shop advertises. Nothing applies it.</summary>
    public int MissionRewardSoftCurrencyMultiplier = 1;

    /// <summary>The factor on the cash of daily missions that the shop advertises. Nothing applies it.</summary>
    public int DailyMissionRewardSoftCurrencyMultiplier = 1;
}
