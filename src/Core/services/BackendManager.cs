namespace Kestrova;

/// The player's account on the game's server.
public static class BackendManager
{
    /// Preferences: whose progress is played, and who is logged in.
    internal const string PlayerIdKey = "current_player_id", LoggedInKey = "current_logged_in_user_id";

    /// Empty when nobody is.
    public static string GetLoggedInUserID() => Prefs.GetText(Prefs.Has(PlayerIdKey) ? PlayerIdKey : LoggedInKey);
}
