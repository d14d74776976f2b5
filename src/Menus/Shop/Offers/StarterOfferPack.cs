namespace Kestrova;

/// <summary>Shows any offer, not only the starter pack: what the offer holds, is worth and costs. The popup can open by itself, so Enter must not buy.</summary>
[InitializedAtStart]
public sealed partial class StarterOfferPack : Q_Panel
{
    ContentBundleStaticData bundle = null!;

    sealed record Inputs(ContentBundleStaticData Bundle, OfferRecommendation? Recommendation);

    /// <summary>Shows an offer, with the reason that one of the crew gives for it, if any.</summary>
    public static void Open(ContentBundleStaticData bundle)
    {
        MaxoutOfferMissionScreen.SaveOffer(bundle);   // a button over the mission map opens an offer of upgrades again
        popup.Open(new(bundle, OfferRecommendation.FindForBundle(bundle.pk)));
    }

    void Buy()
    {
        Close(HVENUM.BUY, "82_Starter_Pack_buy");
        MessageManagerScript.IAPTransactionEvent(bundle.pk);
    }

    public override void OnClose() => Close(HVENUM.CLOSE, "83_Starter_pack_close");

    void Close(HVENUM action, string step)
    {
        if (bundle.isUpgradeOffer)
            Rudid4HVA.MaxOutOffer(bundle, action, (int)Math.Max(0, bundle.GetOfferEndTime - ServerTime.RealTime));

        if (bundle.isThisFTUE_ENDStarterPack())
            RudidFireBaseEvent.FTUE_EVENT(step);

        base.OnClose();
    }
}
