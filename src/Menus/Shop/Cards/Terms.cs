namespace Kestrova;

/// <summary>On what terms a pack is sold now: all that its card says of it beside the player's money.</summary>
sealed record Terms(ContentBundleStaticData Bundle, float Price, string Amount, string Stamp, bool IsOffered, int Left, bool IsOwned)
{
    public static Terms FromBundle(ContentBundleStaticData bundle) => new(bundle, bundle.price, bundle.singleItemQuantityText(),
        Kestrova.Stamp.GetText(bundle), OfferTime.UpdateAndCheckRunning(bundle), bundle.GetPurcahaseCountLeft, bundle.isBundleAlreadyPurchase);
}
