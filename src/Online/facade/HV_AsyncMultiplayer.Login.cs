namespace Kestrova;

/// The player who is logged in, and what this machine remembers of them.
public sealed partial class HV_AsyncMultiplayer
{
    const string UserNameKey = "HV_AM_userName", TypeKey = "HV_AM_loginType", NameKey = "HV_AM_name", LatitudeKey = "HV_AM_Latitude",
        LongitudeKey = "HV_AM_Longitude", FacebookExpiryKey = "HV_AM_FB_Expiry", GoogleExpiryKey = "HV_AM_GP_Expiry";

    string facebookExpiry = "", googleExpiry = "";

    /// The player's unique name at the backend, and the name that others see.
    public string userName { get; private set; } = "";
    public string name { get; private set; } = "";
    public HV_Login_Type loginType { get; private set; }
    public float latitude { get; private set; }
    public float longitude { get; private set; }

    /// bIsNewUser: the profile was created since the game was started.
    public bool bIsLoggedIn { get; private set; }
    public bool bIsNewUser { get; private set; }

    /// True if this machine remembers a player.
    public bool IsLoginCreated => userName != "" && loginType != HV_Login_Type.None;

    HV_Player? player => HV_Player.Current;

    void Load()
    {
        (userName, name, loginType) = (Prefs.GetText(UserNameKey), Prefs.GetText(NameKey), (HV_Login_Type)Prefs.GetInt(TypeKey));
        (latitude, longitude) = (Prefs.GetFloat(LatitudeKey), Prefs.GetFloat(LongitudeKey));
        (facebookExpiry, googleExpiry) = (Prefs.GetText(FacebookExpiryKey), Prefs.GetText(GoogleExpiryKey));
    }

    void Save()
    {
        Prefs.Set(UserNameKey, userName);
        Prefs.Set(NameKey, name);
        Prefs.Set(TypeKey, (int)loginType);
        Prefs.Set(LatitudeKey, latitude);
        Prefs.Set(LongitudeKey, longitude);
        Prefs.Set(FacebookExpiryKey, facebookExpiry);
        Prefs.Set(GoogleExpiryKey, googleExpiry);
    }

    static void Clear()
    {
        foreach (var key in new[] { UserNameKey, TypeKey, NameKey, LatitudeKey, LongitudeKey, FacebookExpiryKey, GoogleExpiryKey })
            Prefs.Delete(key);
    }

    partial void ForgetLogin()
    {
        (userName, name, loginType, bIsLoggedIn, bIsNewUser, isPaused) = ("", "", HV_Login_Type.None, false, false, false);
        HV_Player.Current = null;
        PlayerPictures.Clear();
    }
}
