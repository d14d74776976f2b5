namespace Kestrova;

/// Asks before gold is spent: it comes slowly. Other money is spent with the first press.
[Templates]
public sealed class D_Panel_ConfirmPurchase : Q_Panel
{
    sealed record Ask(ContentBundleStaticData Bundle, Action<CurrencyType> Confirmed);

    static readonly Popup<Ask> popup = new("ConfirmPurchasePopup_UGUI", (o, ask) =>
    {
        var it = o.Add<D_Panel_ConfirmPurchase>();
        var panel = o.Popup(Heading(ask.Bundle));
        Question(panel, ask.Bundle, it.OnClose, currency =>
        {
            it.OnClose();
            ask.Confirmed(currency);
        });
    });

    /// Who can't pay isn't asked, but led to what he lacks.
    public static void Buy(ContentBundleStaticData bundle)
    {
        if (bundle.GetCurrencyType() == CurrencyType.Premium && PersistentDataManager.CanPurchase(CurrencyType.Premium, (int)bundle.price))
            popup.Open(new(bundle, _ => MessageManagerScript.IAPTransactionEvent(bundle.pk)));
        else
            MessageManagerScript.IAPTransactionEvent(bundle.pk);
    }

    internal static string Heading(ContentBundleStaticData bundle) =>
        LocalizationPlatform.GetTranslatedText("Label_Purchase").Fill(LocalizationPlatform.GetTranslatedText(bundle.displayNameKey));

    /// What it holds, what it costs and what the player has.
    internal static void Question(SceneObject panel, ContentBundleStaticData bundle, Action refuse, Action<CurrencyType> pay)
    {
        foreach (var item in bundle.items)
            panel.Fact(item.Icon(), item.Name(), colour: Look.Text);
        var price = new PurchaseCost();
        price.ReplaceValue(bundle.GetCurrencyType(), (int)bundle.price);
        panel.Costs(price);
        panel.Prices(price, "Label_Buy", refuse, pay);
    }
}
