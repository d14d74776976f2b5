namespace Kestrova;

/// <summary>What the game tells players when they first come to the home screen: news, an offer or an event. One of them, by chance.</summary>
public sealed class PromotionEvent
{
    const string Home = "HomeScreen_UGUI";

    /// <summary>Raised to show a promotion or the news.</summary>
    public static readonly Signal<PromotionData> OnShowPromotion = new();
    public static readonly Signal<List<PromotionData>> OnShowWhatsNew = new();

    /// <summary>Raised before an offer is drawn. Listeners take out what the player has no use for.</summary>
    public static readonly Signal<List<StructProductInfo>> OnChoose = new();

    static readonly (string File, string Key)[] kinds =
    [
        ("GameData/WhatsNew.json", "whatsnew_promo_data"), ("GameData/Offer.json", "offer_promo_data"),
        ("GameData/Event.json", "event_promo_data"), ("GameData/PVPEvent.json", "pvpevent_promo_data"),
    ];

    readonly List<(PromotionConfiguration Kind, string Key)> all = [];
    readonly HashSet<string> pendingDownloads = [];
    PromotionConfiguration? chosen;

    PromotionConfiguration? WhatsNew => all.Find(entry => entry.Kind.type == ePromotionType.WHATS_NEW).Kind;

    /// <summary>All pictures are there, or can't be had.</summary>
    public bool IsDownloadDone() => pendingDownloads.Count == 0;

    public void LoadAndInit()
    {
        foreach (var (file, key) in kinds)
        {
            if (HVJsonHelper.Deserialize<PromotionConfiguration>(Utility.GetFileData(file)) is not { } kind)
                continue;

            kind.GameVersion = HVGameVariable.Instance.GameVersion;
            kind.PromoDataList = [.. (kind.PromoDataList ?? []).Where(entry => entry is { ISValid: true })];
            kind.LoadPrefData(key);
            if (kind.type == ePromotionType.WHATS_NEW)
                TakeNews(kind);
            else if (kind.type == ePromotionType.OFFER)
                TakeOffers(kind);

            all.Add((kind, key));
            kind.SavePrefData(key);
        }
    }

    /// <summary>Leaves out news about bundles that the player has, or can't have.</summary>
    void TakeNews(PromotionConfiguration news)
    {
        news.PromoDataList = [.. news.PromoDataList.Where(entry => entry.ProductID == "" || IsNews(entry.ProductID)).OrderBy(entry => entry.PromoID)];
        Download(news);
    }

    static bool IsNews(string pk) => StaticDataFinder.GetContentBundle(pk) is { IsShown: true } bundle
        && !PersistentDataManager.IsOwningBundle(bundle) && !bundle.isBundleAlreadyPurchase && !bundle.IsDroneOwned;

    static void TakeOffers(PromotionConfiguration promotion)
    {
        promotion.PromoDataList.RemoveAll(entry => entry.ProductID != "" && StaticDataFinder.GetContentBundle(entry.ProductID) is not { IsShown: true });
        promotion.ProductInfoList = [.. from entry in promotion.PromoDataList
                                     where entry.ProductID != ""
                                     select new StructProductInfo { productID = entry.ProductID, probability = entry.Probability }];
    }

    /// <summary>Chooses the promotion that the player will see. If there is none, an offer that runs takes its place.</summary>
    public void ValidatePromo()
    {
        chosen = Draw(all.Select(one => one.Kind).Where(kind => kind.IsAvailableForPromo && kind.PromoDataList.Count > 0), kind => kind.Probability);
        var isOnline = HVInternetConnection.IsInternetConnected;
        if (chosen is null || (!isOnline && chosen.PromoDataList.Exists(entry => entry.ImageURL != "" && !HVImageUtil.IsImageDownloaded(entry.ImageURL))))
            chosen = RunningOffer();
        else
            Download(chosen);
    }

    static PromotionConfiguration? RunningOffer() => OfferManager.Instance.GetRunningOffer()?.GetBundle is not { } bundle || bundle.pk == OfferManager.LastShown ? null : new()
    {
        PromotionType = $"{ePromotionType.OFFER}",
        ProductInfoList = [new() { productID = bundle.pk, probability = 100 }],
        PromoDataList =
        [
            new()
            {
                ProductID = bundle.pk, Probability = 100, ImageName = bundle.homeBannerImage, Category = "STORE",
                Navigation = bundle.type switch
                {
                    ContentBundleType.Standard => "CASH",
                    ContentBundleType.Premium => "GOLD",
                    ContentBundleType.Bundle or ContentBundleType.StarterPack => "OFFERS",
                    _ => "",
                },
            },
        ],
    };

    void Download(PromotionConfiguration kind)
    {
        foreach (var url in kind.PromoDataList.Select(entry => entry.ImageURL).Where(url => url != ""))
            if (HVInternetConnection.IsInternetConnected && pendingDownloads.Add(url))
                HVImageUtil.DownloadImagesFromUrl(url, _ => pendingDownloads.Remove(url));
    }

    /// <summary>Shows the chosen promotion, but only on the home screen, and not before the first lessons are over. False when it couldn't.</summary>
    public bool ShowAvailableNewPromotion()
    {
        if (chosen is null || (FtueManager.self != null && !PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.ImminentThreat))
            || (Q_StateManager.self != null && Q_StateManager.activeScreen?.Name != Home))
            return false;

        if (!chosen.ShowPromotion())
            RunningOffer()?.ShowPromotion();

        if (all.Find(entry => entry.Kind == chosen).Key is { } key)
            chosen.SavePrefData(key);

        return true;
    }

    public void ShowWhatsNews() => WhatsNew?.ShowPromotion();

    public bool IsValidVersionWhatsNew() => WhatsNew is { PromoDataList.Count: > 0, IsForThisVersion: true };

    /// <summary>Draws by weight in percent. What is missing to 100 is shared equally.</summary>
    internal static T? Draw<T>(IEnumerable<T> candidates, Func<T, float> weight) where T : class
    {
        var sorted = candidates.OrderByDescending(weight).ToList();
        return sorted.Count == 0 ? null : sorted[Utility.GetProbabiltyIndex([.. sorted.Select(weight)], sorted.Sum(weight))];
    }
}
