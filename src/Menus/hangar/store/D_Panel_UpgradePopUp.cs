namespace Kestrova;

/// Says which currency was too short for a purchase, and leads to the shop for more of it. The same popup tells of the
/// mission that is advised next.
public sealed partial class D_Panel_UpgradePopUp : Q_Panel
{
    const string Name = "GoToStorePopUP_UGUI";

    sealed class Request
    {
        public CurrencyType Currency;
        public int Price;
        public Action? Yes, No;
        public bool IsOfStore;
    }

    static readonly PerGame<Request> request = new();

    /// The price is the one that the player couldn't pay. 'no' is called in any case, 'yes' after it when he agrees.
    public static void CreateGoToStore(CurrencyType currencyType, int currencyValue, Action? yes = null, Action? no = null) =>
        Open(currencyType, currencyValue, yes, no, true);

    public static void ChangeGameMode(CurrencyType currencyType, int currencyValue, Action? yes, Action? no) =>
        Open(currencyType, currencyValue, yes, no, false);

    static void Open(CurrencyType currency, int price, Action? yes, Action? no, bool isOfStore)
    {
        var next = request.Value;
        (next.Currency, next.Price, next.Yes, next.No, next.IsOfStore) = (currency, price, yes, no, isOfStore);
        RUDID_PanelManager.ActivatePopUp(Name);
    }

    void Refuse()
    {
        request.Value.No?.Invoke();
        OnClose();
    }

    void Agree()
    {
        var (yes, currency, isOfStore) = (request.Value.Yes, request.Value.Currency, request.Value.IsOfStore);
        Refuse();
        yes?.Invoke();
        if (!isOfStore)
            return;
        D_Panel_Store.ActiveTabString = currency switch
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
