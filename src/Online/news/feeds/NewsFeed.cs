using System.Text.Json.Serialization;

namespace HVPlugins.NewsFeedPlugin;

/// A news item, as the service sends it and as it is saved.
public sealed class NewsFeed
{
    /// Stays the same in all versions of the item.
    public int feedId;

    /// The place in the list.
    public int position;

    public string? feedVersion, feedName, urlThumbnail, urlBanner, urlPreview, language;

    /// A web page's address, or JSON that tells the game what to do.
    public string? callOfAction;

    public bool isExternalURL, isNew, isDeleted, isChangedOnServer, canShow = true;

    /// The pictures aren't downloaded automatically.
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

    /// Changes the saved item, also when this is a copy.
    public void SetCanShowFlag(bool value) => NewsFeedManager.Change(this, feed => feed.canShow = value);
    public void SetIsNewFlag(bool value) => NewsFeedManager.Change(this, feed => feed.isNew = value);

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
}
