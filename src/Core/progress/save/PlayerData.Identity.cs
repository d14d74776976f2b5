namespace Kestrova;

public sealed partial class PlayerData
{
    /// That of his account as long as he has chosen none, and is logged in there.
    public string GetDisplayedUserName() =>
        userDisplayName is NewPlayer or "" && FacebookManager.LoggedIn && facebookName is { Length: > 0 } known ? known : userDisplayName;

    public string GetPictureUrl() => Emblem;

    /// Hands the account over to the live events.
    public void LoadBXUSerData()
    {
        Prefs.Set(nameof(HV_AM_userName), HV_AM_userName);
        Prefs.Set(nameof(HV_AM_loginType), HV_AM_loginType);
        Prefs.Set(nameof(HV_AM_name), HV_AM_name);
    }
}
