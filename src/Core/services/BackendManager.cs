namespace Kestrova;

/// The player's account on the game's server.
public static class BackendManager
{
    /// Preferences: whose progress is played, who is logged in, and what proves it.
    public const string PlayerIdKey = "current_player_id", LoggedInKey = "current_logged_in_user_id", SessionKey = "current_logged_in_skey";

    /// Empty when nobody is logged in.
    public static string GetLoggedInUserID() => Prefs.GetText(Prefs.Has(PlayerIdKey) ? PlayerIdKey : LoggedInKey);
}
