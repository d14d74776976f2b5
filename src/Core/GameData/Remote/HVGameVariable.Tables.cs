namespace Kestrova;

/// <summary>Variables that hold a table in one text. A malformed text leaves the old values.</summary>
public sealed partial class HVGameVariable
{
    /// <summary>Percent that an item costs more: by the item's tier and, in order, by the player's tier.</summary>
    readonly Dictionary<int, int[]> tierPremiums = [];

    /// <summary>"4~30:20:10;5~40:30": an item of tier 4 costs a player of tier 1 30 percent more.</summary>
    void PopulateTierPrimiumData(string data)
    {
        tierPremiums.Clear();
        foreach (var tier in data.Split(';'))
            if (tier.Split('~') is [var number, var percents])
                tierPremiums.TryAdd(Utility.ParseStrToInt(number, 0), ParseNumbers(percents));
    }

    public float GetPremiumPercentage(int weaponTierNo, int ImportingTierNo) =>
        tierPremiums.GetValueOrDefault(weaponTierNo)?.ElementAtOrDefault(ImportingTierNo - 1) ?? 0;

    /// <summary>Cash for one gold. After the last entry it stays the same.</summary>
    public int GetCashForGold(int level)
    {
        var rate = LevelWiseGoldToCashMapping.ElementAtOrDefault(Math.Min(level, LevelWiseGoldToCashMapping.Length - 1));
        return rate > 0 ? rate : DefaultCashForGold;
    }

    /// <summary>Percent of the reward for kills, by earlier victories in the mission. After the last entry it stays the same.</summary>
    public int GetKillRewardSourcePercentage(int noOfWins) => KillRewardSourcePercentage.Length == 0
        ? 100
        : KillRewardSourcePercentage[Math.Clamp(noOfWins, 0, KillRewardSourcePercentage.Length - 1)];

    void SetRudidRepairData(string data)
    {
        if (data == "")
            return;

        var numbers = ParseNumbers(data);
        if (data.Split(':') is not { Length: 7 } parts || numbers[0] < 1 || numbers[1] < 1)
        {
            Utility.DebugLogError($"Repairs can't go by these values: {data}");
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
