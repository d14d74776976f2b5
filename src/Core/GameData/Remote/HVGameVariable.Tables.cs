namespace Kestrova;

/// <summary>Variables that hold several values in one text.</summary>
public sealed partial class HVGameVariable
{
    /// <summary>The surcharges for buying gear of a higher tier, in percent. The key is the gear's tier, the index the player's tier - 1.</summary>
    readonly Dictionary<int, int[]> tierPremiums = [];

    /// <summary>"4~30:20:10;5~40:30": gear of tier 4 costs 30 percent more in tier 1, and 20 percent more in tier 2.</summary>
    void PopulateTierPrimiumData(string data)
    {
        tierPremiums.Clear();
        foreach (var tier in data.Split(';'))
            if (tier.Split('~') is [var number, var percents])
                tierPremiums.TryAdd(Utility.ParseStrToInt(number, 0), ParseNumbers(percents));
    }

    /// <summary>The surcharge in percent for buying gear before its tier. <paramref name="ImportingTierNo"/> is the player's tier.</summary>
    public float GetPremiumPercentage(int weaponTierNo, int ImportingTierNo) =>
        tierPremiums.GetValueOrDefault(weaponTierNo)?.ElementAtOrDefault(ImportingTierNo - 1) ?? 0;

    /// <summary>Cash for one gold. After the last entry it stays the same.</summary>
    public int GetCashForGold(int level)
    {
        var rate = LevelWiseGoldToCashMapping.ElementAtOrDefault(Math.Min(level, LevelWiseGoldToCashMapping.Length - 1));
        return rate > 0 ? rate : DefaultCashForGold;
    }

    /// <summary>How many percent of the reward for kills are paid after earlier victories in the mission. After the last entry it stays the same.</summary>
    public int GetKillRewardSourcePercentage(int noOfWins) => KillRewardSourcePercentage.Length == 0
        ? 100
        : KillRewardSourcePercentage[Math.Clamp(noOfWins, 0, KillRewardSourcePercentage.Length - 1)];

    void SetRudidRepairData(string data)
    {
        if (data == "")
            return;

        var parts = data.Split(':');
        var numbers = ParseNumbers(data);
        if (parts.Length != 7 || numbers[0] < 1 || numbers[1] < 1)
        {
            Utility.DebugLogError($"RudidRepairDataString is invalid: {data}");
            return;
        }

        RudidRepair_TimeMultiplier = numbers[0];
        RudidRepair_GoldMultiplier = numbers[1];
        RudidRepair_VideoAdHealthPercentage = numbers[2];
        RudidRepair_HealthPercentThresholdToShowPopup = numbers[3];
        RudidRepair_CurrencyType = Utility.ParseEnum(CurrencyType.Premium, parts[4]);
        RudidRepair_PremiumDiscount = numbers[5];
        RudidRepair_PremiumVideoAdHealthPercentage = numbers[6];
    }

    void SetPVP_UnockCriteria(string data)
    {
        if (ParseNumbers(data) is [var level, var reward])
        {
            PVP_Unlock_LevelNumber = level;
            PVP_Unlock_Reward = reward;
        }
    }

    /// <summary>"cash=100:gold=1". Offers that the text doesn't name stay.</summary>
    void SetOffers(string data)
    {
        foreach (var offer in data.Split(':'))
            if (offer.Split('=') is [var name, var amount])
                OfferDict[name] = Utility.ParseStrToInt(amount, 0);
    }
}
