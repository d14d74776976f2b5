namespace Kestrova;

/// <summary>Shows a purchase that the player keeps. For things that are used up, one line is enough.</summary>
[InitializedAtStart]
public sealed class D_Panel_PurchaseComplete : Q_Panel
{
    const float PictureHeight = 300;

    static readonly Popup<ContentBundleStaticData> popup = new("PurchaseCompletePopup_UGUI", (o, bundle) =>
    {
        var dialog = o.Add<D_Panel_PurchaseComplete>();
        var panel = o.Popup(FormatMessage(bundle));
        panel.Box("Picture").Height(PictureHeight).Goods(bundle);
        foreach (var item in bundle.items)
            panel.IconText(item.GetIcon(), item.Name(), colour: Look.PrimaryText);

        if (SubscriptionData.FindByBundle(bundle.pk) is { } subscription)
            SubscriptionIapButton.ShowRewards(panel, subscription);

        panel.Answers().Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = dialog.OnClose;
    });

    static string FormatMessage(ContentBundleStaticData bundle) =>
        LocalizationPlatform.FormatText("Label_Bought", LocalizationPlatform.GetTranslatedText(bundle.displayNameKey));

    /// <summary>Shows the result of any purchase, wherever it was made.</summary>
    public static void ShowPurchase(bool isBought, ContentBundleStaticData? bundle)
    {
        if (!isBought || bundle is null)
            return;

        if (bundle.type == ContentBundleType.SubscriptionPacks)
            D_Panel_PurchaseCompletePanel.Open(FormatMessage(bundle), next: () => popup.Open(bundle));   // another popup, which thanks first
        else if (bundle.HasGear())
            popup.Open(bundle);
        else
            NativeOverlays.Instance.ShowToast(FormatMessage(bundle), Look.ToastTime, isGood: true, Look.TabContentTop);
    }
}
