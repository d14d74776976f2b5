namespace HVPlugins;

/// <summary>The news that comes with the configuration.</summary>
public static partial class GameVariableAPI
{
    /// <summary>Downloads missing pictures, then calls back with the news and whether there is any.</summary>
    public static void GetNewsFeedList(Action<List<NewsFeed>?, bool> callback, bool shouldLoadImagesInMemory) =>
        HVEngineManager.taskHost.StartTask(PrepareNewsFeedList(callback, shouldLoadImagesInMemory));

    static Steps PrepareNewsFeedList(Action<List<NewsFeed>?, bool> callback, bool inMemory)
    {
        if (Configuration is null)
        {
            callback(null, false);
            yield break;
        }

        var feeds = Configuration.newsFeedList ?? [];
        foreach (var feed in feeds)
            foreach (var picture in feed.Pictures)
                yield return Wait.Until(HVEngineManager.taskHost.StartTask(feed.DownloadImage(picture, inMemory)));

        callback([.. feeds], feeds.Count > 0);
    }

    public static void DownloadNewsFeedImages(bool shouldLoadInMemory) => Configuration?.DownloadNewsFeedImages(shouldLoadInMemory);

    public static void DestroyNewsFeedListImages()
    {
        foreach (var feed in Configuration?.newsFeedList ?? [])
            feed.UnloadPictures();

        Resources.UnloadUnused();
    }
}
