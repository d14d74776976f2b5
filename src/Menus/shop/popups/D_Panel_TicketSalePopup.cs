namespace Kestrova;

/// Sells tickets where one is missing, so that nobody leaves the matches for the shop.
[Templates]
public sealed class D_Panel_TicketSalePopup : Q_Panel
{
    public const string Name = "TicketSalePopup_UGUI";

    const string Pack = "ticket_s";

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<D_Panel_TicketSalePopup>();
        var bundle = StaticDataFinder.GetContentBundle(Pack)!;
        var panel = o.Popup(D_Panel_ConfirmPurchase.Heading(bundle));
        OfferReason.Of(Pack)?.Say(panel);
        D_Panel_ConfirmPurchase.Question(panel, bundle, it.OnClose, _ => MessageManagerScript.IAPTransactionEvent(Pack));
    });

    /// Offers the way to the shop instead while the pack isn't sold.
    public static void Open((CurrencyType Type, int Value) missing)
    {
        if (IAPStoreManagerScript.Bundles(ContentBundleType.Tickets).Exists(bundle => bundle.pk == Pack))
            RUDID_PanelManager.ActivatePopUp(Name);
        else
            D_Panel_UpgradePopUp.CreateGoToStore(missing.Type, missing.Value);
    }

    /// A purchase has ended, however.
    protected override void OnStarted() => Listen(MessageManagerScript.OnClosePopUp, OnClose);
}
