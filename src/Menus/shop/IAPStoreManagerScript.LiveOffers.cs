namespace Kestrova;

/// <summary>Offers that begin and end while the game runs.</summary>
partial class IAPStoreManagerScript
{
    static readonly ContentBundleType[] offered = [ContentBundleType.Premium, ContentBundleType.Standard, ContentBundleType.BattleTokens];

    void ListenToLiveOffers()
    {
        Listen(HVGameOfWhalesManager.OnOfferAppearedItem, OnOfferAppear);
        Listen(HVGameOfWhalesManager.OnOfferDisappearedItem, OnOfferDisappear);
        Listen(HVGameOfWhalesManager.OnExperiment, GOWAbTesting);
        foreach (var bundle in StaticDataFinder.GetAllContentBundles())   // some may have begun before the shop was there
            if (offered.Contains(bundle.type))
                HVGameOfWhalesManager.CheckForGOWOffer(bundle);
    }

    static ContentBundleStaticData? Offered(string pk) =>
        StaticDataFinder.GetContentBundle(pk) is { } bundle && offered.Contains(bundle.type) ? bundle : null;

    static void OnOfferAppear(string pk)
    {
        if (Offered(pk) is { } bundle)
            HVGameOfWhalesManager.CheckForGOWOffer(bundle);

        MessageManagerScript.ContentBundleStaticDataRefresh();
    }

    static void OnOfferDisappear(string pk)
    {
        if (Offered(pk) is { } bundle)
        {
            bundle.m_IsGOWOfferItemVisible = false;
            if (bundle.items is [{ } only])
            {
                only.GowOffer = false;
                bundle.m_isGOWDisCount = false;
            }
        }

        MessageManagerScript.ContentBundleStaticDataRefresh();
    }
}
