namespace HVPlugins.NewsFeedPlugin;

/// What the service answers: news that are new or changed, and the ids of those that are over.
public sealed class ServerResponse
{
    public bool isError;
    public int errorCode;
    public string? status, errorMsg;
    public List<NewsFeed?>? newsFeeds;
    public List<int>? deletedNewsFeed;
}
