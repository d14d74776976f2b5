namespace Kestrova;

/// <summary>The player who is logged in, and what this machine remembers of them.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    const string UserNameKey = "HV_AM_userName";
    const string TypeKey = "HV_AM_loginType";
    const string NameKey = "HV_AM_name";
    const string LatitudeKey = "HV_AM_Latitude";
    const string LongitudeKey = "HV_AM_Longitude";
    const string FacebookExpiryKey = "HV_AM_FB_Expiry";
    const string GoogleExpiryKey = "HV_AM_GP_Expiry";

    string facebookExpiry = "";
    string googleExpiry = "";

    /// <summary>The player's unique name at the backend.</summary>
    public string userName { get; private set; } = "";

    /// <summary>The name that others see.</summary>
    public string name { get; private set; } = "";
    public HV_Login_Type loginType { get; private set; }
    public float latitude { get; private set; }
    public float longitude { get; private set; }

    /// <summary>False until the backend has confirmed the login.</summary>
    public bool bIsLoggedIn { get; private set; }

    /// <summary>The profile was created since the last start or logout.</summary>
    public bool bIsNewUser { get; private set; }

    /// <summary>True if this machine remembers a player, logged in or not.</summary>
    public bool IsLoginCreated => userName != "" && loginType != HV_Login_Type.None;

    HV_Player? player => HV_Player.Current;

    /// <summary>Reads the player whom this machine remembers.</summary>
    void Load()
    {
        userName = Prefs.GetText(UserNameKey);
        name = Prefs.GetText(NameKey);
        loginType = (HV_Login_Type)Prefs.GetInt(TypeKey);
        latitude = Prefs.GetFloat(LatitudeKey);
        longitude = Prefs.GetFloat(LongitudeKey);
        facebookExpiry = Prefs.GetText(FacebookExpiryKey);
        googleExpiry = Prefs.GetText(GoogleExpiryKey);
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

    /// <summary>Deletes the remembered player from this machine.</summary>
    static void Clear()
    {
        foreach (var key in new[] { UserNameKey, TypeKey, NameKey, LatitudeKey, LongitudeKey, FacebookExpiryKey, GoogleExpiryKey })
            Prefs.Delete(key);
    }

    partial void ForgetLogin()
    {
        userName = "";
        name = "";
        loginType = HV_Login_Type.None;
        bIsLoggedIn = false;
        bIsNewUser = false;
        isInBackground = false;
        HV_Player.Current = null;
        PlayerPictures.Clear();
    }
}
