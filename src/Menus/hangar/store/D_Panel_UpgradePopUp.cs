namespace Kestrova;

/// <summary>
/// Says which currency was too short for a purchase, and leads to the shop for more of it. The same popup tells of the
/// mission that is advised next.
/// </summary>
public sealed partial class D_Panel_UpgradePopUp : Q_Panel
{
    sealed record Ask(CurrencyType Currency, int Price, Action? Yes, Action? No, bool IsOfStore);

    Ask ask = null!;

    /// <summary>The price is the one that the player couldn't pay. <paramref name="no"/> is called in any case, <paramref name="yes"/> after it when the player agrees.</summary>
    public static void CreateGoToStore(CurrencyType currencyType, int currencyValue, Action? yes = null, Action? no = null) =>
        popup.Open(new(currencyType, currencyValue, yes, no, IsOfStore: true));

    public static void ChangeGameMode(CurrencyType currencyType, int currencyValue, Action? yes, Action? no) =>
        popup.Open(new(currencyType, currencyValue, yes, no, IsOfStore: false));

    void Refuse()
    {
        ask.No?.Invoke();
        OnClose();
    }

    void Agree()
    {
        Refuse();
        ask.Yes?.Invoke();
        if (!ask.IsOfStore)
            return;

        D_Panel_Store.ActiveTabString = ask.Currency switch
        {
            CurrencyType.Standard => eTabPanel.COIN,
            CurrencyType.Premium => eTabPanel.GOLD,
            CurrencyType.BattleTokens => eTabPanel.BATTLE_TOKEN,
            CurrencyType.Tickets => eTabPanel.TICKETS,
            _ => D_Panel_Store.ActiveTabString,
        };
        RUDID_PanelManager.GoToState(D_Panel_Store.Name);
    }
}
