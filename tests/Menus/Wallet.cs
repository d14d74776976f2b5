namespace Kestrova.Tests;

/// <summary>The player's money. Screens hear of a change, as they do when the game makes it.</summary>
static class Wallet
{
    public static int Cash { get => Get(CurrencyType.Standard); set => Set(CurrencyType.Standard, value); }
    public static int Gold { get => Get(CurrencyType.Premium); set => Set(CurrencyType.Premium, value); }
    public static int Tickets { get => Get(CurrencyType.Tickets); set => Set(CurrencyType.Tickets, value); }
    public static int BattleTokens { get => Get(CurrencyType.BattleTokens); set => Set(CurrencyType.BattleTokens, value); }

    static int Get(CurrencyType currency) => PersistentDataManager.GetCurrencyOwned($"{currency}");

    static void Set(CurrencyType currency, int amount) => PersistentDataManager.AdjustCurrency($"{currency}", amount - Get(currency));
}
