namespace Kestrova;

/// Fetches the news and makes them ready for the menu.
public sealed class NewsFeedDownloder : LastingManager<NewsFeedDownloder>
{
    public void DownloadNewsFeedFronServer() { }
}
