using System.Text.Json.Serialization;

namespace HVPlugins.NewsFeedPlugin;

/// <summary>A single news item, as the service sends it and as it is saved.</summary>
public sealed class NewsFeed
{
    /// <summary>Stays the same in all versions of the item.</summary>
    public int feedId;

    /// <summary>The place in the list.</summary>
    public int position;

    public string? feedVersion;
    public string? feedName;
    public string? urlThumbnail;
    public string? urlBanner;
    public string? urlPreview;
    public string? language;

    /// <summary>A web page's address, or JSON that tells the game what to do.</summary>
    public string? callOfAction;

    public bool isExternalURL;
    public bool isNew;
    public bool isDeleted;
    public bool isChangedOnServer;
    public bool canShow = true;

    /// <summary>The pictures aren't downloaded automatically.</summary>
    public bool isConditional;

    [JsonIgnore] public FeedPicture Banner => new(urlBanner);
    [JsonIgnore] public FeedPicture Preview => new(urlPreview);
    [JsonIgnore] public FeedPicture Thumbnail => new(urlThumbnail);

    public void DownloadImages()
    {
        foreach (var picture in (FeedPicture[])[Banner, Preview, Thumbnail])
            picture.Download();
    }

    public void DeleteImages()
    {
        foreach (var picture in (FeedPicture[])[Banner, Preview, Thumbnail])
            picture.Delete();
    }

    public NewsFeed DeepClone() => (NewsFeed)MemberwiseClone();

    /// <summary>Changes the saved item, also when this is a copy.</summary>
    public void SetCanShowFlag(bool value) => NewsFeedManager.Change(this, feed => feed.canShow = value);
    public void SetIsNewFlag(bool value) => NewsFeedManager.Change(this, feed => feed.isNew = value);

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
}
