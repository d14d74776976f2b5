namespace Kestrova;

public sealed partial class PlayerData
{
    const string Pictures = "https://graph.facebook.com/";

    /// The name of the social network counts only while the player is logged in there.
    public string GetDisplayedUserName() =>
        FacebookManager.LoggedIn && facebookName is { Length: > 0 } known ? known : userDisplayName;

    public string? GetPictureUrl() => string.IsNullOrEmpty(facebookName) ? null : GenerateFacebookPicUrl(facebookId);

    public static string GenerateFacebookPicUrl(string? facebookId) => $"{Pictures}{facebookId}/picture";

    /// Hands the account over to the live events.
    public void LoadBXUSerData()
    {
        Prefs.Set(nameof(HV_AM_userName), HV_AM_userName);
        Prefs.Set(nameof(HV_AM_loginType), HV_AM_loginType);
        Prefs.Set(nameof(HV_AM_name), HV_AM_name);
    }
}
