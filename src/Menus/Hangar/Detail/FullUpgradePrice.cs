namespace Kestrova;

/// <summary>All remaining levels of a drone or a weapon at once, in one currency and with a discount.</summary>
public static class FullUpgradePrice
{
    public static Currency GetPrice(GearStaticData gear)
    {
        var cost = gear.FullUpgradeCost();
        var terms = HVGameVariable.Instance;
        var gold = Math.Max(0, cost.GetCurrencyValue(CurrencyType.Premium));   // -1 if no level costs gold
        var cash = cost.GetCurrencyValue(CurrencyType.Standard);
        if (cash > 0)
            gold += (int)Math.Ceiling(cash / (double)terms.GetCashForGold(PersistentDataManager.GetPlayerLevel()));

        var inTokens = terms.FullUpgrade_CurrencyType == CurrencyType.BattleTokens;
        var price = inTokens ? gold * terms.Gold_to_BT : gold;
        return new(inTokens ? CurrencyType.BattleTokens : CurrencyType.Premium,
            (int)(price - price * (double)gear.fullUpgradeDiscount / 100));
    }
}
