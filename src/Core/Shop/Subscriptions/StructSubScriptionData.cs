namespace Kestrova;

/// <summary>What a subscription brings, as data files hold it.</summary>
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
