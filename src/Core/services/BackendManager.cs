namespace Kestrova;

/// <summary>The player's account on the game's server.</summary>
public static class BackendManager
{
    /// <summary>Preferences: whose progress is played, who is logged in, and what proves it.</summary>
    public const string PlayerIdKey = "current_player_id", LoggedInKey = "current_logged_in_user_id", SessionKey = "current_logged_in_skey";

    /// <summary>Empty when nobody is logged in.</summary>
    public static string GetLoggedInUserID() => Prefs.GetText(Prefs.Has(PlayerIdKey) ? PlayerIdKey : LoggedInKey);
}
