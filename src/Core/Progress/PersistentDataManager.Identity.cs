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
            LoadedPlayerData.DBFBConnected = !string.IsNullOrEmpty(value);
            LoadedPlayerData.facebookId = value;
            SavePlayerData();
        }
    }

    /// <summary>The name of the player's account. It is shown until the player chooses a name.</summary>
    public static string? facebookName
    {
        set
        {
            LoadedPlayerData.facebookName = value;
            SavePlayerData();
            MessageManagerScript.OnRefreshPlayerNameEvent();
        }
    }

    /// <summary>Whether the progress belongs to a Zuvez account. <see cref="FacebookManager.LoggedIn"/> tells whether the player is logged in there.</summary>
    public static bool PlayerConnectedToFacebook() => playerData?.DBFBConnected == true;

    /// <summary>Whether the progress holds the id of a Zuvez account, even if the player isn't logged in there now.</summary>
    public static bool PlayerIsSignedToFacebook() => !string.IsNullOrEmpty(facebookId);

    public static void SetPlayerLoggedOutOfFacebook()
    {
        LoadedPlayerData.facebookName = "";
        facebookId = "";
    }

    public static string? GetDisplayedName() => playerData?.GetDisplayedUserName();
    public static string? GetCustomDisplayName() => playerData?.userDisplayName;

    /// <summary>The name of the emblem that the player has chosen, not an address.</summary>
    public static string? GetPictureUrl() => playerData?.GetPictureUrl();

    public static string GetCountry() =>
        playerData?.userCountry is { Length: > 0 } country ? country : HVCountryUtil.GetCountry();

    /// <summary>Names the lists of bad words against which <see cref="BadWords.GetAll"/> checks the name that a player chooses.</summary>
    public static string[] BWF_Sources => BadWords.Sources;

    /// <summary>Tells the player that Escape does nothing here.</summary>
    public static void ShowToastMethod() =>
        AndroidUtil.ShowToast(LocalizationPlatform.GetTranslatedText("k_POP_BACK_INACTIVE"));
}
