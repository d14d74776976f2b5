namespace Kestrova;

/// <summary>The player's account on the game's server.</summary>
public static class BackendManager
{
    /// <summary>The preference with the id of the player whose progress is played.</summary>
    public const string PlayerIdKey = "current_player_id";

    /// <summary>The preference with the id of the player who is logged in.</summary>
    public const string LoggedInUserIdKey = "current_logged_in_user_id";

    /// <summary>The preference with the key that proves the login.</summary>
    public const string SessionKeyPreference = "current_logged_in_skey";

    /// <summary>The player whose progress is played, else the player who is logged in. Empty when there is neither.</summary>
    public static string GetLoggedInUserID() => Prefs.GetText(Prefs.Has(PlayerIdKey) ? PlayerIdKey : LoggedInUserIdKey);
}
