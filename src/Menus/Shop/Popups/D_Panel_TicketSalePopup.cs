namespace Kestrova;

/// <summary>Sells tickets when one is missing, so that the player needn't leave the matches for the shop.</summary>
[InitializedAtStart]
public sealed class D_Panel_TicketSalePopup : Q_Panel
{
    public const string Name = "TicketSalePopup_UGUI";

    const string Pack = "ticket_s";

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var dialog = o.Add<D_Panel_TicketSalePopup>();
        var bundle = StaticDataFinder.GetContentBundle(Pack)!;
        var panel = o.Popup(D_Panel_ConfirmPurchase.GetHeading(bundle));
        OfferRecommendation.FindForBundle(Pack)?.AddSpeech(panel);
        D_Panel_ConfirmPurchase.BuildQuestion(panel, bundle, refuse: dialog.OnClose, pay: _ => MessageManagerScript.IAPTransactionEvent(Pack));
    });

    /// <summary>Opens the popup, or a way to the shop if the pack isn't on sale.</summary>
    public static void Open((CurrencyType Type, int Value) missing)
    {
        if (IAPStoreManagerScript.UpdateAndGetBundles(ContentBundleType.Tickets).Exists(bundle => bundle.pk == Pack))
            RUDID_PanelManager.ActivatePopUp(Name);
        else
            D_Panel_UpgradePopUp.CreateGoToStore(missing.Type, missing.Value);
    }

    /// <summary>Closes after each purchase, also after a failed one.</summary>
    protected override void OnStarted() => Listen(MessageManagerScript.OnClosePopUp, OnClose);
}
