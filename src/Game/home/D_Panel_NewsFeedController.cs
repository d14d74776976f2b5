namespace Kestrova;

/// The news on the home screen.
public static class D_Panel_NewsFeedController
{
    public static readonly Signal OnForceRefreshNewsFeed = new();
}
