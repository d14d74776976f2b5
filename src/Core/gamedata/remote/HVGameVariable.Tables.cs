namespace Kestrova;

/// Variables that hold a table in one text. A malformed text leaves the old values.
public sealed partial class HVGameVariable
{
    /// Percent that an item costs more: by the item's tier and, in order, by the player's tier.
    readonly Dictionary<int, int[]> tierPremiums = [];

    /// "4~30:20:10;5~40:30": an item of tier 4 costs a player of tier 1 30 percent more.
    void PopulateTierPrimiumData(string data)
    {
        tierPremiums.Clear();
        foreach (var tier in data.Split(';'))
            if (tier.Split('~') is [var number, var percents])
                tierPremiums.TryAdd(Utility.ParseStrToInt(number, 0), Numbers(percents));
    }

    public float GetPremiumPercentage(int weaponTierNo, int ImportingTierNo) =>
        tierPremiums.GetValueOrDefault(weaponTierNo)?.ElementAtOrDefault(ImportingTierNo - 1) ?? 0;

    /// Cash for one gold. After the last entry it stays the same.
    public int GetCashForGold(int level) =>
        LevelWiseGoldToCashMapping.ElementAtOrDefault(Math.Min(level, LevelWiseGoldToCashMapping.Length - 1)) is > 0 and var rate
            ? rate
            : DefaultCashForGold;

    /// Percent by the victories over a mission. After the last entry it stays the same.
    public int GetKillRewardSourcePercentage(int noOfWins) => KillRewardSourcePercentage.Length == 0
        ? 100
        : KillRewardSourcePercentage[Math.Clamp(noOfWins, 0, KillRewardSourcePercentage.Length - 1)];

    void SetRudidRepairData(string data)
    {
        if (data == "")
            return;
        var numbers = Numbers(data);
        if (data.Split(':') is not { Length: 7 } parts || numbers[0] < 1 || numbers[1] < 1)
        {
            Utility.DebugLogError($"Repairs can't go by these values: {data}");
            return;
        }
        (RudidRepair_TimeMultiplier, RudidRepair_GoldMultiplier) = (numbers[0], numbers[1]);
        (RudidRepair_VideoAdHealthPercentage, RudidRepair_HealthPercentThresholdToShowPopup) = (numbers[2], numbers[3]);
        RudidRepair_CurrencyType = Utility.ParseEnum(CurrencyType.Premium, parts[4]);
        (RudidRepair_PremiumDiscount, RudidRepair_PremiumVideoAdHealthPercentage) = (numbers[5], numbers[6]);
    }

    void SetPVP_UnockCriteria(string data)
    {
        if (Numbers(data) is [var level, var reward])
            (PVP_Unlock_LevelNumber, PVP_Unlock_Reward) = (level, reward);
    }

    /// "cash=100:gold=1". Offers that the text doesn't name stay.
    void SetOffers(string data)
    {
        foreach (var offer in data.Split(':'))
            if (offer.Split('=') is [var name, var amount])
                OfferDict[name] = Utility.ParseStrToInt(amount, 0);
    }
}
