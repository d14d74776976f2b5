namespace Kestrova;

/// <summary>The players for whom a card is meant: all conditions that are set must hold.</summary>
public sealed class NewsAudience
{
    public int Rank;
    public int BattleTokens;

    /// <summary>Key of a mission that the player must have won.</summary>
    public string? Won;

    /// <summary>The player can't pay for any next upgrade of their drone or the weapons that it carries.</summary>
    public bool IsShortOfCash;

    public bool HasNoTicket;

    /// <summary>The player is online, but hasn't connected an account yet.</summary>
    public bool HasNoAccount;

    public bool IncludesPlayer => PersistentDataManager.GetPlayerLevel() >= Rank
        && GetOwned(CurrencyType.BattleTokens) >= BattleTokens
        && (Won is null || StaticDataFinder.GetMission(Won)?.IsWon() == true)
        && (!HasNoAccount || (OnlineServices.Url != "" && !PersistentDataManager.PlayerConnectedToFacebook()))
        && (!HasNoTicket || GetOwned(CurrencyType.Tickets) == 0)
        && (!IsShortOfCash || NextUpgradePrice > GetOwned(CurrencyType.Standard));

    static int GetOwned(CurrencyType currency) => PersistentDataManager.GetCurrencyOwned($"{currency}");

    /// <summary>The price of the cheapest next upgrade.</summary>
    static int NextUpgradePrice => FlightHints.Weapons.Append<GearStaticData?>(PersistentDataManager.GetSelectedRudid())
        .Select(gear => gear?.NextLevelPrice?.price.GetCurrencyValue(CurrencyType.Standard) ?? 0)
        .Where(price => price > 0).DefaultIfEmpty().Min();
}
