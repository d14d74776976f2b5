namespace Kestrova;

/// <summary>Offers that begin and end while the game runs.</summary>
partial class IAPStoreManagerScript
{
    static readonly ContentBundleType[] offeredTypes = [ContentBundleType.Premium, ContentBundleType.Standard, ContentBundleType.BattleTokens];

    void ListenToLiveOffers()
    {
        Listen(HVGameOfWhalesManager.OnOfferAppearedItem, OnOfferAppear);
        Listen(HVGameOfWhalesManager.OnOfferDisappearedItem, OnOfferDisappear);
        Listen(HVGameOfWhalesManager.OnExperiment, GOWAbTesting);
        foreach (var bundle in StaticDataFinder.GetAllContentBundles())   // applies offers that began before the shop was there
            if (offeredTypes.Contains(bundle.type))
                HVGameOfWhalesManager.CheckForGOWOffer(bundle);
    }

    static ContentBundleStaticData? FindOfferedBundle(string pk) =>
        StaticDataFinder.GetContentBundle(pk) is { } bundle && offeredTypes.Contains(bundle.type) ? bundle : null;

    static void OnOfferAppear(string pk)
    {
        if (FindOfferedBundle(pk) is { } bundle)
            HVGameOfWhalesManager.CheckForGOWOffer(bundle);

        MessageManagerScript.ContentBundleStaticDataRefresh();
    }

    static void OnOfferDisappear(string pk)
    {
        if (FindOfferedBundle(pk) is { } bundle)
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
