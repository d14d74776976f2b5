namespace Kestrova;

/// An offer: what it holds, what that is worth, and what it costs. It opens by itself, so Enter must not buy it.
[Templates]
public sealed partial class StarterOfferPack : Q_Panel
{
    ContentBundleStaticData bundle = null!;

    sealed record Ask(ContentBundleStaticData Bundle, OfferReason? Why);

    /// Who of the crew knows why the player could use it says so.
    public static void Open(ContentBundleStaticData bundle)
    {
        MaxoutOfferMissionScreen.Remember(bundle);
        popup.Open(new(bundle, OfferReason.Of(bundle.pk)));
    }

    void Buy()
    {
        OnClose();
        MessageManagerScript.IAPTransactionEvent(bundle.pk);
    }
}
