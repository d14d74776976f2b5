namespace Kestrova;

/// <summary>A popup with all subscriptions, for players who hear of one outside the shop.</summary>
[InitializedAtStart]
public sealed class SubscriptionPackDes : Q_Panel
{
    const float Gap = 40;
    const float Height = SubscriptionIapButton.Height + Gap + SubscriptionBundles.TermsHeight;

    static readonly Popup<string> popup = new("SubscriptionPackDes_UGUI", (o, title) =>
    {
        var dialog = o.Add<SubscriptionPackDes>();
        var cards = SubscriptionManager.Instance.All.Count(subscription => subscription.Bundle.IsShown);
        var panel = o.Popup(title, Math.Max(2, cards) * (SubscriptionIapButton.Width + Look.Gap) + 2 * Look.Padding, close: dialog.OnClose);
        SubscriptionBundles.Fill(panel.Box("Shelf").Height(Height));
    });

    public static void Open() => popup.Open("Label_Subscriptions");

    /// <summary>Closes the popup after each purchase, also after a failed one.</summary>
    protected override void OnStarted() => Listen(MessageManagerScript.OnClosePopUp, OnClose);
}
