namespace Kestrova;

/// <summary>The player's name, picture and country, as others see them.</summary>
public static partial class PersistentDataManager
{
    /// <summary>The id of the player's Zuvez account, not of a Facebook account; empty without one.</summary>
    public static string? facebookId
    {
        get => playerData?.facebookId;
        set
        {
            Progress.DBFBConnected = !string.IsNullOrEmpty(value);
            Progress.facebookId = value;
            SavePlayerData();
        }
    }

    /// <summary>The name of the player's account. It is shown until the player chooses a name.</summary>
    public static string? facebookName
    {
        set
        {
            Progress.facebookName = value;
            SavePlayerData();
            MessageManagerScript.OnRefreshPlayerNameEvent();
        }
    }

    public static bool PlayerConnectedToFacebook() => playerData?.DBFBConnected == true;
    public static bool PlayerIsSignedToFacebook() => !string.IsNullOrEmpty(facebookId);

    public static void SetPlayerLoggedOutOfFacebook()
    {
        Progress.facebookName = "";
        facebookId = "";
    }

    public static string? GetDisplayedName() => playerData?.GetDisplayedUserName();
    public static string? GetCustomDisplayName() => playerData?.userDisplayName;

    /// <summary>Returns the name of the icon that the player has chosen as their picture, not an address.</summary>
    public static string? GetPictureUrl() => playerData?.GetPictureUrl();

    public static string GetCountry() =>
        playerData?.userCountry is { Length: > 0 } country ? country : HVCountryUtil.GetCountry();

    /// <summary>Where BadWords looks when the player chooses a name.</summary>
    public static string[] BWF_Sources => BadWords.Sources;

    /// <summary>Tells the player that Escape does nothing here.</summary>
    public static void ShowToastMethod() =>
        AndroidUtil.ShowToast(LocalizationPlatform.GetTranslatedText("k_POP_BACK_INACTIVE"));
}
