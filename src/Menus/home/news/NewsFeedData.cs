using NewsFeed = HVPlugins.NewsFeedPlugin.NewsFeed;

namespace Kestrova;

/// What a card of the news says, as data/news.json and the service write it. "none" is as good as empty.
public sealed class NewsFeedData
{
    public string? Category, Navigation;

    /// Key of the title. The text below it has "_Text" behind its key.
    public string? Name;

    /// Key of a bundle, or the address of a page.
    public string? ID;

    /// A shipped picture, and the address of another one.
    public string? BannerImage, BannerImageUrl;

    /// In seconds since 1970.
    public long StartTime = -1, EndTime = -1;

    /// The card is only shown between `StartTime` and `EndTime`, and counts down.
    public bool TimerBase;

    /// The players for whom the card is meant; null for everybody.
    public NewsReader? For;

    /// None when it can't be read.
    public static NewsFeedData? Of(NewsFeed feed) => feed.isExternalURL
        ? new() { Category = "LINK", Navigation = "URL", ID = feed.callOfAction }
        : HVJsonHelper.Deserialize<NewsFeedData>(feed.callOfAction);
}
