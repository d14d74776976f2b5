using NewsFeed = HVPlugins.NewsFeedPlugin.NewsFeed;

namespace Kestrova;

/// <summary>What a card of the news says, as data/news.json and the service write it. "none" counts as empty.</summary>
public sealed class NewsFeedData
{
    public string? Category;
    public string? Navigation;

    /// <summary>Key of the title. The text below it has "_Text" behind its key.</summary>
    public string? Name;

    /// <summary>Key of a bundle, or the address of a page.</summary>
    public string? ID;

    /// <summary>A shipped picture.</summary>
    public string? BannerImage;

    /// <summary>The address of another picture.</summary>
    public string? BannerImageUrl;

    /// <summary>In seconds since 1970.</summary>
    public long StartTime = -1;

    /// <summary>In seconds since 1970.</summary>
    public long EndTime = -1;

    /// <summary>True if the card counts down to the start of an announced event, or else to the end of its event or offer. It is only shown while it counts.</summary>
    public bool TimerBase;

    /// <summary>The players for whom the card is meant; null for everybody.</summary>
    public NewsAudience? For;

    /// <summary>Null for a feed that can't be read.</summary>
    public static NewsFeedData? FromFeed(NewsFeed feed) => feed.isExternalURL
        ? new() { Category = "LINK", Navigation = "URL", ID = feed.callOfAction }
        : HVJsonHelper.Deserialize<NewsFeedData>(feed.callOfAction);
}
