namespace Kestrova;

/// The player's account with a social network.
public static class FacebookManager
{
    public static bool LoggedIn => false;
    public static void Logout() { }
    public static void LogCompletedTutorialEvent(string contentId, bool success) { }
}
