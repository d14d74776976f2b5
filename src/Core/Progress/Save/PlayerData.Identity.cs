namespace Kestrova;

public sealed partial class PlayerData
{
    /// <summary>The name that the player has chosen. Until then it is the name of their account, while they are logged in there.</summary>
    public string GetDisplayedUserName()
    {
        var hasChosenName = userDisplayName is not (DefaultPlayerName or "");
        return hasChosenName || !FacebookManager.LoggedIn || string.IsNullOrEmpty(facebookName) ? userDisplayName : facebookName;
    }

    /// <summary>Returns the name of the icon that the player has chosen as their picture, not an address.</summary>
    public string GetPictureUrl() => Emblem;

    /// <summary>Puts the account into the preferences, for the live events. Nothing calls it.</summary>
    public void LoadBXUSerData()
    {
        Prefs.Set(nameof(HV_AM_userName), HV_AM_userName);
        Prefs.Set(nameof(HV_AM_loginType), HV_AM_loginType);
        Prefs.Set(nameof(HV_AM_name), HV_AM_name);
    }
}
