namespace Kestrova;

/// <summary>Asks before gold is spent, since it is earned slowly, and before a pack takes much of the player's other money.</summary>
[InitializedAtStart]
public sealed class D_Panel_ConfirmPurchase : Q_Panel
{
    /// <summary>The part of the player's money that is spent without a question.</summary>
    const float SmallPriceShare = 0.25f;

    static readonly Popup<BundleSnapshot> popup = new("ConfirmPurchasePopup_UGUI", (o, snapshot) =>
    {
        var dialog = o.Add<D_Panel_ConfirmPurchase>(p => p.snapshot = snapshot);
        BuildQuestion(o.Popup(GetHeading(snapshot.Bundle)), snapshot.Bundle, dialog.OnClose, _ => dialog.Pay());
    });

    BundleSnapshot snapshot = null!;

    /// <summary>False if the price or the content has changed since the question.</summary>
    bool IsUpToDate => BundleSnapshot.FromBundle(snapshot.Bundle) == snapshot;

    /// <summary>Buys a pack. A player who can't pay isn't asked, but shown how to get the missing money.</summary>
    public static void Buy(ContentBundleStaticData bundle)
    {
        var currency = bundle.GetCurrencyType();
        if (PersistentDataManager.CanPurchase(currency, (int)bundle.price)
            && (currency == CurrencyType.Premium || bundle.price > SmallPriceShare * PersistentDataManager.GetCurrencyOwned($"{currency}")))
            popup.Open(BundleSnapshot.FromBundle(bundle));
        else
            MessageManagerScript.IAPTransactionEvent(bundle.pk);   // asks the shop, not the player
    }

    protected override void OnStarted() => Every(1, CloseIfOutdated);

    void CloseIfOutdated()
    {
        if (IsUpToDate)
            return;

        CancelCall(CloseIfOutdated);
        OnClose();
        NativeOverlays.Instance.ShowToast("Label_OfferOver", Look.ToastTime, top: Look.TabContentTop);
    }

    void Pay()
    {
        if (IsUpToDate)
        {
            OnClose();
            MessageManagerScript.IAPTransactionEvent(snapshot.Bundle.pk);
        }
        else
            CloseIfOutdated();
    }

    internal static string GetHeading(ContentBundleStaticData bundle) =>
        LocalizationPlatform.FormatText("Label_Purchase", LocalizationPlatform.GetTranslatedText(bundle.displayNameKey));

    /// <summary>Shows the pack's content, its price, and the player's money.</summary>
    internal static void BuildQuestion(SceneObject panel, ContentBundleStaticData bundle, Action refuse, Action<CurrencyType> pay)
    {
        foreach (var item in bundle.items)
            panel.IconText(item.GetIcon(), item.Name(), colour: Look.PrimaryText);

        var price = new PurchaseCost();
        price.ReplaceValue(bundle.GetCurrencyType(), (int)bundle.price);
        panel.Costs(price);
        panel.AddPriceButtons(price, "Label_Buy", refuse, pay);
    }
}
