/*
 * Reads the news out of the remote configuration and keeps the pictures on the device in step with
 * it. ReadNews builds the list while the configuration is constructed. UpdateLocalNewsFeedData
 * then compares it with the list saved last time, discards outdated pictures and flags, saves the
 * new list and may start downloads.
 */
namespace HVPlugins;

using JsonObject = Dictionary<string, object?>;

public sealed partial class JsonSchema
{
    /// <summary>The news, sorted by position; null when there are none, or when two have the same position.</summary>
    public List<NewsFeed>? newsFeedList;

    static string SavedNewsPath => HVEngineManager.GetHVPluginsDataFolderPath() + "/updated_news_feed_data.txt";

    static List<NewsFeed>? ReadNews(JsonObject json)
    {
        if (json.GetValueOrDefault("newsFeeds") is not List<object?> entries)
            return null;

        var feeds = entries.OfType<JsonObject>().Select(entry => new NewsFeed(entry)).OrderBy(feed => feed.position).ToList();
        // Positions 1, 2, 2 make three feeds but two distinct positions, so the whole list is
        // dropped. Entries without a position read as -1 and clash too.
        return feeds.DistinctBy(feed => feed.position).Count() == feeds.Count ? feeds : null;
    }

    /// <summary>Deletes the pictures of news that have changed or are gone, and saves the list for the next comparison.</summary>
    internal void UpdateLocalNewsFeedData(bool shouldDownloadNewsFeedImages)
    {
        // Null leaves the saved news alone, while an empty list goes on and clears all of its
        // pictures.
        if (newsFeedList is null)
            return;

        var savedNews = HVJsonHelper.Deserialize<List<JsonObject>>(Util.ReadFile(SavedNewsPath)) ?? [];
        foreach (var old in savedNews.Select(entry => new NewsFeed(entry)))
            if (newsFeedList.Find(feed => feed.id == old.id) is not { } feed)
                old.DeletePictures();
            else if (feed.version != old.version || feed.language != old.language)
            {
                // Has to precede the download below, because a picture whose file exists isn't
                // fetched again.
                old.DeletePictures();
                feed.DeleteStoredIsNewFlagValue();
                feed.Reset_CanShowFlag();
            }

        // Overwrites the file only after the loop, which needs the previous list to find changes.
        Util.WriteFile(SavedNewsPath, HVJsonHelper.Serialize(newsFeedList.ConvertAll(feed => feed.serverNewsFeedData)),
            append: false);
        if (shouldDownloadNewsFeedImages)
            DownloadNewsFeedImages(shouldLoadInMemory: false);
    }

    internal void DownloadNewsFeedImages(bool shouldLoadInMemory)
    {
        foreach (var feed in newsFeedList ?? [])
            feed.DownloadImages(shouldLoadInMemory);
    }
}
