using HVPlugins.NewsFeedPlugin;
using NewsFeed = HVPlugins.NewsFeedPlugin.NewsFeed;

namespace Kestrova;

/// <summary>One card of the news: whether it can be shown now, and where it leads.</summary>
public sealed class UIFeed(NewsFeedData data, NewsFeed? feed = null)
{
    readonly NewsFeedTypes kind = Utility.ParseEnum(NewsFeedTypes.NONE, data.Category);
    readonly NavigationTypes destination = Utility.ParseEnum(NavigationTypes.NONE, data.Navigation);

    public string Name { get; } = WithoutNone(data.Name);
    public string ID { get; } = WithoutNone(data.ID);

    /// <summary>Identifies the card. The title isn't enough: cards that lead to a page have none.</summary>
    public string Key => Name + ID;

    /// <summary>The live event that the card is about, once the game knows the event.</summary>
    public EventData? Event { get; private init; }

    public string Words => Event?.modeData.MissionSummary ?? LocalizationPlatform.GetTranslatedText(Name + "_Text", "");

    static string WithoutNone(string? text) => text is null || text.Equals("none", StringComparison.OrdinalIgnoreCase) ? "" : text;

    static UIFeed FromEvent(EventData running) => new(new()
    {
        Category = nameof(NewsFeedTypes.EVENT), Navigation = nameof(NavigationTypes.RUNNING_EVENT), Name = running.Name,
        BannerImage = HVImageUtil.IsImageDownloaded(running.modeData.EventBanerURL) ? "" : running.modeData.bgName,
        BannerImageUrl = running.modeData.EventBanerURL, StartTime = running.league!.startTimeStamp, EndTime = running.league.endTimeStamp, TimerBase = true,
    }) { Event = running };

    /// <summary>All cards that can be shown now: the running event, the service's news, the shipped news that the service hasn't replaced, and other running offers.</summary>
    public static List<UIFeed> Available
    {
        get
        {
            var all = (NewsFeedManager.GetNewsFeedList() ?? []).OrderByDescending(feed => feed.position)
                .Select(feed => NewsFeedData.FromFeed(feed) is { } data ? new UIFeed(data, feed) : null).OfType<UIFeed>().ToList();
            foreach (var data in HVJsonHelper.Deserialize<List<NewsFeedData>>(Resources.Text("news.json")) ?? [])
                if (!all.Exists(card => card.Name == data.Name))
                    all.Add(new(data));

            all.AddRange(from offer in OfferManager.Instance.offerItems
                         where offer.isOfferRunning() && !all.Exists(card => card.ID == offer.ID)
                         select new UIFeed(new()
                         {
                             Category = "OFFERS", Name = offer.GetBundle!.displayNameKey, ID = offer.ID,
                             BannerImageUrl = offer.GetBannerImageURL,
                         }));
            if (HVGameVariable.Instance is { ShowFBLikePage: true, FbLikeURL: { Length: > 0 } page } && PersistentDataManager.PlayerConnectedToFacebook())
                all.Add(new(new() { Category = "FACEBOOK", Navigation = "URL", Name = "News_Page", ID = page, BannerImage = "Oster_Dusk" }));

            if (HomeEvent.RunningEvent is { } running)
            {
                all.RemoveAll(card => card.destination == NavigationTypes.RUNNING_EVENT);   // the event's own card says more
                all.Insert(0, FromEvent(running));
            }

            return all.FindAll(card => card.IsNewsFeedValid);
        }
    }

    /// <summary>The bundle that the card sells.</summary>
    public ContentBundleStaticData? Bundle =>
        kind is NewsFeedTypes.STORE or NewsFeedTypes.OFFERS ? StaticDataFinder.GetContentBundle(ID) : null;

    bool IsEventCard => kind is NewsFeedTypes.EVENT or NewsFeedTypes.PVPEVENT;

    /// <summary>The card announces an event that hasn't begun.</summary>
    public bool IsAhead => IsEventCard && destination == NavigationTypes.UPCOMMING_EVENT;

    /// <summary>The time until the card's offer or event is over, or until an announced event begins; null outside that time.</summary>
    public TimeSpan? RemaingTime
    {
        get
        {
            var now = ServerTime.RealTime;
            var end = IsAhead ? data.StartTime : data.EndTime;
            var hasDisplayBegun = IsAhead || (data.StartTime > 0 && data.StartTime <= now);   // an announcement is shown until its event begins
            if (hasDisplayBegun && now <= end && (!IsEventCard || destination is NavigationTypes.UPCOMMING_EVENT or NavigationTypes.RUNNING_EVENT))
                return TimeSpan.FromSeconds(end - now);

            return Bundle?.PackOffer?.isOfferRunning() == true ? TimeSpan.FromSeconds(Bundle.storeOfferEndTime - now) : null;
        }
    }

    /// <summary>True if the card can be shown now. A card with <see cref="NewsFeedData.TimerBase"/> is only shown in its time.</summary>
    public bool IsNewsFeedValid => (!data.TimerBase || RemaingTime != null) && data.For?.IncludesPlayer != false && kind switch
    {
        NewsFeedTypes.EVENT => LiveEventEntry.IsUnlocked(LiveEventEntry.EventScreenName),
        NewsFeedTypes.STORE or NewsFeedTypes.OFFERS => ID == "" || (Bundle is { IsShown: true } bundle
            && !bundle.isBundleAlreadyPurchase && bundle.PackOffer?.isOfferRunning() != false),
        NewsFeedTypes.LINK => Name != "" || feed?.Banner.IsDownloaded == true,
        _ => true,
    };

    /// <summary>Null when there is no picture, or none yet.</summary>
    public Picture? GetBanerTexture()
    {
        if (WithoutNone(data.BannerImage) is { Length: > 0 } name)
            return Resources.Picture("Places/" + name);

        return WithoutNone(data.BannerImageUrl) is { Length: > 0 } address ? Fetch(address) : feed?.Banner.Load();
    }

    static Picture? Fetch(string address)
    {
        if (HVImageUtil.GetImageFromUrl(address, highQuality: false, shouldCompress: true) is { } picture)
            return picture;

        HVImageUtil.DownloadImagesFromUrl(address, null);   // for the next time
        return null;
    }

    /// <summary>Goes where the card leads: to the shop, an offer, the live event, a page or the account.</summary>
    public void ProcessNewsFeed()
    {
        switch (kind)
        {
            case NewsFeedTypes.STORE:
                OpenShop(destination, Bundle);
                break;
            case NewsFeedTypes.OFFERS when Bundle is { type: ContentBundleType.SubscriptionPacks }:
                SubscriptionPackDes.Open();
                break;
            case NewsFeedTypes.OFFERS when Bundle is { } bundle:
                StarterOfferPack.Open(bundle);
                break;
            case NewsFeedTypes.EVENT:
                RudidFireBaseEvent.HomeHUDPanelButonAction("Play_LE_Banner");   // only a report
                LiveEventEntry.GOTOLiveEvent();
                break;
            case NewsFeedTypes.LINK or NewsFeedTypes.FACEBOOK when destination == NavigationTypes.URL:
                Screen.OpenPage(ID);
                break;
            case NewsFeedTypes.FACEBOOK:
                RudidFireBaseEvent.HomeHUDPanelButonAction("FB_Login");
                RUDID_PanelManager.CheckPing(OnSuccess: AccountPopup.Connect);
                break;
        }
    }

    /// <summary>Opens the shop at the tab that <paramref name="destination"/> stands for, and marks the card of <paramref name="bundle"/>.</summary>
    public static void OpenShop(NavigationTypes destination, ContentBundleStaticData? bundle)
    {
        D_Panel_Store.Open(destination switch
        {
            NavigationTypes.OFFERS => eTabPanel.BUNDLE,
            NavigationTypes.GOLD => eTabPanel.GOLD,
            NavigationTypes.CASH => eTabPanel.COIN,
            NavigationTypes.PREMIUM => eTabPanel.SUBSCRIPTION,
            NavigationTypes.BATTELTOKENS => eTabPanel.BATTLE_TOKEN,
            NavigationTypes.TICKETS => eTabPanel.TICKETS,
            _ => D_Panel_Store.ActiveTabString,   // the tab stays as it is
        }, bundle);
    }
}
