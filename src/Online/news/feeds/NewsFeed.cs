using System.Text.Json.Serialization;

namespace HVPlugins.NewsFeedPlugin;

/// A piece of news, as the service writes it and as it is kept.
public sealed class NewsFeed
{
    /// The same piece has the same id, whatever its version.
    public int feedId;

    /// In the order of the list.
    public int position;

    public string? feedVersion, feedName, urlThumbnail, urlBanner, urlPreview, language;

    /// The address of a page, or else what the game is to do, as JSON.
    public string? callOfAction;

    public bool isExternalURL, isNew, isDeleted, isChangedOnServer, canShow = true;

    /// Its pictures are only fetched by whoever wants them.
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

    /// Kept for good, also when this is a copy.
    public void SetCanShowFlag(bool value) => NewsFeedManager.Change(this, feed => feed.canShow = value);
    public void SetIsNewFlag(bool value) => NewsFeedManager.Change(this, feed => feed.isNew = value);

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
}
