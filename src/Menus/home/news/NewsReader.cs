namespace Kestrova;

/// The players for whom a card is meant: all conditions that are set must hold.
public sealed class NewsReader
{
    public int Rank, BattleTokens;

    /// Key of a mission that he has won.
    public string? Won;

    /// The next upgrade of something that he flies with costs more than he has.
    public bool IsShortOfCash;

    public bool HasNoTicket;

    /// It speaks of online matches, so there must be some.
    public bool FliesMatches;

    /// He plays online, but only this machine knows him.
    public bool HasNoAccount;

    public bool IsHere => PersistentDataManager.GetPlayerLevel() >= Rank
        && Owned(CurrencyType.BattleTokens) >= BattleTokens
        && (Won is null || StaticDataFinder.GetMission(Won)?.IsWon() == true)
        && (!FliesMatches || RUDID_PanelManager.HasPopUp(LiveEventEntry.Matches))
        && (!HasNoAccount || OnlineServices.Url != "" && !PersistentDataManager.PlayerConnectedToFacebook())
        && (!HasNoTicket || Owned(CurrencyType.Tickets) == 0)
        && (!IsShortOfCash || NextUpgrade > Owned(CurrencyType.Standard));

    static int Owned(CurrencyType currency) => PersistentDataManager.GetCurrencyOwned($"{currency}");

    /// The cheapest one.
    static int NextUpgrade => FlightHints.Weapons.Append<GearStaticData?>(PersistentDataManager.GetSelectedRudid())
        .Select(gear => gear?.NextLevel?.price.GetCurrencyValue(CurrencyType.Standard) ?? 0)
        .Where(price => price > 0).DefaultIfEmpty().Min();
}
