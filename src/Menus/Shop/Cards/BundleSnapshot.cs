namespace Kestrova;

/// <summary>What a pack offers at one moment. The shop compares snapshots to see whether a card or a question about the pack is out of date.</summary>
sealed record BundleSnapshot(ContentBundleStaticData Bundle, float Price, string Amount, string StampText, bool IsOffered, int Left, bool IsOwned)
{
    public static BundleSnapshot FromBundle(ContentBundleStaticData bundle) => new(bundle, bundle.price, bundle.singleItemQuantityText(),
        Stamp.GetText(bundle), OfferTime.UpdateAndCheckRunning(bundle), bundle.GetPurcahaseCountLeft, bundle.isBundleAlreadyPurchase);
}
