namespace Kestrova;

/// <summary>
/// Says which currency a purchase lacks, and leads to the shop. Opened with <see cref="ChangeGameMode"/>, it points to a mission that pays the
/// missing money instead.
/// </summary>
public sealed partial class D_Panel_UpgradePopUp : Q_Panel
{
    sealed record Inputs(CurrencyType Currency, int Price, Action? Yes, Action? No, bool LeadsToShop);

    Inputs inputs = null!;

    /// <summary>The price is the one that the player couldn't pay. <paramref name="no"/> is called in any case, <paramref name="yes"/> after it when the player agrees.</summary>
    public static void CreateGoToStore(CurrencyType currencyType, int currencyValue, Action? yes = null, Action? no = null) =>
        popup.Open(new(currencyType, currencyValue, yes, no, LeadsToShop: true));

    /// <summary>Opens the popup with a hint at missions that pay the missing money, not with the way to the shop. Changes no game mode.</summary>
    public static void ChangeGameMode(CurrencyType currencyType, int currencyValue, Action? yes, Action? no) =>
        popup.Open(new(currencyType, currencyValue, yes, no, LeadsToShop: false));

    void Close()
    {
        inputs.No?.Invoke();
        OnClose();   // closes the popup
    }

    void Agree()
    {
        Close();
        inputs.Yes?.Invoke();
        if (!inputs.LeadsToShop)
            return;

        D_Panel_Store.ActiveTabString = inputs.Currency switch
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
