namespace Kestrova;

/// An offer: what it holds, what that is worth, and what it costs. It opens by itself, so Enter must not buy it.
[Templates]
public sealed partial class StarterOfferPack : Q_Panel
{
    ContentBundleStaticData bundle = null!;
    Text? time;

    public static void Open(ContentBundleStaticData bundle) => popup.Open(bundle);

    protected override void OnStarted()
    {
        if (time != null)
            Every(1, nameof(CountDown));
    }

    /// Nobody buys what is over.
    void CountDown()
    {
        if (bundle.PackOffer?.isOfferRunning() == true)
            time!.Value = TimeLeft(bundle);
        else
            OnClose();
    }

    void Buy()
    {
        OnClose();
        MessageManagerScript.IAPTransactionEvent(bundle.pk);
    }
}
