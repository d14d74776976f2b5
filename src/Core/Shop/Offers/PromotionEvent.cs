namespace Kestrova;

/// <summary>Loads the promotions, and shows one of them when players first come to the home screen: news, an offer or an event, by chance.</summary>
public sealed class PromotionEvent
{
    /// <summary>Raised to show a promotion or the news.</summary>
    public static readonly Signal<PromotionData> OnShowPromotion = new();
    public static readonly Signal<List<PromotionData>> OnShowWhatsNew = new();

    /// <summary>Raised before an offer is picked. Listeners take out what the player has no use for.</summary>
    public static readonly Signal<List<StructProductInfo>> OnFilterOffers = new();

    static readonly (string File, string Key)[] promotionFiles =
    [
        ("GameData/WhatsNew.json", "whatsnew_promo_data"), ("GameData/Offer.json", "offer_promo_data"),
        ("GameData/Event.json", "event_promo_data"), ("GameData/PVPEvent.json", "pvpevent_promo_data"),
    ];

    readonly List<(PromotionConfiguration Configuration, string Key)> configurations = [];
    readonly HashSet<string> pendingDownloads = [];
    PromotionConfiguration? chosenPromotion;

    PromotionConfiguration? WhatsNew => configurations.Find(entry => entry.Configuration.type == ePromotionType.WHATS_NEW).Configuration;

    /// <summary>All pictures are there, or can't be had.</summary>
    public bool IsDownloadDone() => pendingDownloads.Count == 0;

    public void LoadAndInit()
    {
        foreach (var (file, key) in promotionFiles)
        {
            if (HVJsonHelper.Deserialize<PromotionConfiguration>(Utility.GetFileData(file)) is not { } configuration)
                continue;

            configuration.GameVersion = HVGameVariable.Instance.GameVersion;
            configuration.PromoDataList = [.. (configuration.PromoDataList ?? []).Where(entry => entry is { ISValid: true })];
            configuration.LoadPrefData(key);
            if (configuration.type == ePromotionType.WHATS_NEW)
                PrepareNews(configuration);
            else if (configuration.type == ePromotionType.OFFER)
                PrepareOffers(configuration);

            configurations.Add((configuration, key));
            configuration.SavePrefData(key);
        }
    }

    /// <summary>Leaves out news about bundles that the player has, or can't have.</summary>
    void PrepareNews(PromotionConfiguration news)
    {
        news.PromoDataList = [.. news.PromoDataList.Where(entry => entry.ProductID == "" || CanBuy(entry.ProductID)).OrderBy(entry => entry.PromoID)];
        Download(news);
    }

    static bool CanBuy(string pk) => StaticDataFinder.GetContentBundle(pk) is { IsShown: true } bundle
        && !PersistentDataManager.IsOwningBundle(bundle) && !bundle.isBundleAlreadyPurchase && !bundle.IsDroneOwned;

    static void PrepareOffers(PromotionConfiguration promotion)
    {
        promotion.PromoDataList.RemoveAll(entry => entry.ProductID != "" && StaticDataFinder.GetContentBundle(entry.ProductID) is not { IsShown: true });
        promotion.ProductInfoList = [.. from entry in promotion.PromoDataList
                                     where entry.ProductID != ""
                                     select new StructProductInfo { productID = entry.ProductID, probability = entry.Probability }];
    }

    /// <summary>Chooses the promotion to show. If there is none, or its pictures can't be had, a running offer takes its place.</summary>
    public void ValidatePromo()
    {
        var available = configurations.Select(entry => entry.Configuration)
            .Where(configuration => configuration.IsAvailableForPromo && configuration.PromoDataList.Count > 0);
        chosenPromotion = PickByWeight(available, configuration => configuration.Probability);
        var lacksPicture = chosenPromotion?.PromoDataList.Exists(entry => entry.ImageURL != "" && !HVImageUtil.IsImageDownloaded(entry.ImageURL)) == true;
        if (chosenPromotion is null || (lacksPicture && !HVInternetConnection.IsInternetConnected))
            chosenPromotion = CreateOfferPromotion();
        else
            Download(chosenPromotion);
    }

    /// <summary>A promotion of an offer that runs now. Null when there is none, and for the offer that was shown last.</summary>
    static PromotionConfiguration? CreateOfferPromotion()
    {
        if (OfferManager.Instance.GetRunningOffer()?.GetBundle is not { } bundle || bundle.pk == OfferManager.LastShown)
            return null;

        var entry = new PromotionData
        {
            ProductID = bundle.pk,
            Probability = 100,
            ImageName = bundle.homeBannerImage,
            Category = "STORE",
            Navigation = bundle.type switch
            {
                ContentBundleType.Standard => "CASH",
                ContentBundleType.Premium => "GOLD",
                ContentBundleType.Bundle or ContentBundleType.StarterPack => "OFFERS",
                _ => "",
            },
        };
        return new()
        {
            PromotionType = $"{ePromotionType.OFFER}",
            ProductInfoList = [new() { productID = bundle.pk, probability = 100 }],
            PromoDataList = [entry],
        };
    }

    void Download(PromotionConfiguration configuration)
    {
        if (!HVInternetConnection.IsInternetConnected)
            return;

        foreach (var url in configuration.PromoDataList.Select(entry => entry.ImageURL).Where(url => url != ""))
        {
            var isNew = pendingDownloads.Add(url);
            if (isNew)
                HVImageUtil.DownloadImagesFromUrl(url, _ => pendingDownloads.Remove(url));
        }
    }

    /// <summary>
    /// Shows the chosen promotion, or a running offer in its place. False when none was chosen, on other screens than home, and before the
    /// first lessons are over. True doesn't mean that something was shown.
    /// </summary>
    public bool ShowAvailableNewPromotion()
    {
        var isInFirstLessons = FtueManager.self != null && !PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.ImminentThreat);
        var isOnOtherScreen = Q_StateManager.self != null && Q_StateManager.activeScreen?.Name != RUDID_PanelManager.HomeScreenName;
        if (chosenPromotion is null || isInFirstLessons || isOnOtherScreen)
            return false;

        if (!chosenPromotion.ShowPromotion())
            CreateOfferPromotion()?.ShowPromotion();

        if (configurations.Find(entry => entry.Configuration == chosenPromotion).Key is { } key)
            chosenPromotion.SavePrefData(key);

        return true;
    }

    public void ShowWhatsNews() => WhatsNew?.ShowPromotion();

    /// <summary>Whether there is news for this version of the game.</summary>
    public bool IsValidVersionWhatsNew() => WhatsNew is { PromoDataList.Count: > 0, IsForThisVersion: true };

    /// <summary>Picks at random, by weight in percent. What is missing to 100 is shared equally.</summary>
    internal static T? PickByWeight<T>(IEnumerable<T> candidates, Func<T, float> weight) where T : class
    {
        var sorted = candidates.OrderByDescending(weight).ToList();
        return sorted.Count == 0 ? null : sorted[Utility.GetProbabiltyIndex([.. sorted.Select(weight)], sorted.Sum(weight))];
    }
}
