namespace Kestrova;

/// The player's account with a social network.
public static class FacebookManager
{
    public static bool LoggedIn => false;
    public static void Logout() { }
    public static void PostFeedToSelf(string link, string title, string caption, string body, string picture, string media) { }
    public static void LogCompletedTutorialEvent(string contentId, bool success) { }
}
