namespace Kestrova;

/// <summary>A row with a price: a column for each currency. 0 and -1 mean that the row's item isn't sold for that currency.</summary>
public class CurrencyJsonData : RudidGameData
{
    public int StandardCurrency = -1;
    public int PremiumCurrency = -1;
    public int TechCurrency = -1;
    public int WeaponCurrency = -1;
    public int BattleTokens = -1;
    public int Tickets = -1;
    public int Currency5 = -1;

    /// <summary>
    /// Returns the row's price; despite the name, it changes nothing. TechCurrency also stands for battle tokens, and WeaponCurrency for tickets.
    /// </summary>
    public PurchaseCost SetCurrency()
    {
        var price = new PurchaseCost();
        Add(CurrencyType.Standard, StandardCurrency);
        Add(CurrencyType.Premium, PremiumCurrency);
        Add(CurrencyType.BattleTokens, TechCurrency);
        Add(CurrencyType.Tickets, WeaponCurrency);
        Add(CurrencyType.BattleTokens, BattleTokens);
        Add(CurrencyType.Tickets, Tickets);
        Add(CurrencyType.Currency5, Currency5);
        return price;

        void Add(CurrencyType type, int amount)
        {
            if (amount is not (0 or -1))
                price.SetCurrency(type, amount.ToString());
        }
    }
}
