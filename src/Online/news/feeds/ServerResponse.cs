namespace HVPlugins.NewsFeedPlugin;

/// The service's reply: new or changed news, and the ids of those that are to be removed.
public sealed class ServerResponse
{
    public bool isError;
    public int errorCode;
    public string? status, errorMsg;
    public List<NewsFeed?>? newsFeeds;
    public List<int>? deletedNewsFeed;
}
