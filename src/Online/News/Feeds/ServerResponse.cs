namespace HVPlugins.NewsFeedPlugin;

/// <summary>The service's reply: new or changed items, and the ids of those to remove.</summary>
public sealed class ServerResponse
{
    public bool isError;
    public int errorCode;
    public string? status;
    public string? errorMsg;
    public List<NewsFeed?>? newsFeeds;
    public List<int>? deletedNewsFeed;
}
