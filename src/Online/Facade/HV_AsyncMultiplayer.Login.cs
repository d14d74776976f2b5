/*
 * Creates a profile on the backend and logs players in, then brings the game's state up to date.
 * CreateLogin sends the attributes, and OnProfileCreated sets up the player and, unless told
 * otherwise, starting currencies and scores before it calls Login. OnLoginSucceeded merges the
 * received attributes into the player, raises the events, sends changed attributes and fetches the
 * saved data. Both handlers call InitializePlayer before they use the player.
 */
using Brevix;

namespace Kestrova;

/// <summary>Creates profiles for new players, and logs players in.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>
    /// Carries the caller's choice from CreateLogin to OnProfileCreated, whose event brings only
    /// the user and the tag.
    /// </summary>
    bool isLoginSkipped;

    partial void SubscribeToLogin()
    {
        Subscribe(Events.UserProfile.OnProfileCreated, OnProfileCreated);
        Subscribe(Events.UserProfile.OnLoginSucceeded, OnLoginSucceeded);
        Relay(Events.UserProfile.OnProfileCreationFailed, OnCreateLoginFailureEvent);
        Relay(Events.UserProfile.OnLoginFailed, OnLoginFailureEvent);
        SubscribeToAccounts();
    }

    /// <summary>
    /// Creates a profile; <paramref name="uProfileData"/> uses the game's names for attributes. Then logs the player in, unless
    /// <paramref name="skipAutoLogin"/> is set.
    /// </summary>
    public void CreateLogin(string uName, HV_Login_Type uLoginType, IReadOnlyDictionary<string, string> uProfileData, HV_GameData? gameData,
        string? customData, string? extras, IReadOnlyCollection<string> roles, bool skipAutoLogin, string? tag)
    {
        if (uName == "" || uLoginType == HV_Login_Type.None || !InitialCheck(tag))
            return;

        loginType = uLoginType;
        isLoginSkipped = skipAutoLogin;
        // Without profile data the device's attributes are left out, too; game data, custom data,
        // extras and roles are still added.
        var attributes = uProfileData.Count > 0 ? CreateDeviceAttributes() : [];
        // Comes after the device's attributes, so the caller's value wins where both have the same
        // key.
        foreach (var (key, value) in uProfileData)
            SetProfileAttribute(attributes, key, value);

        foreach (var (key, value) in gameData?.attribs ?? [])
            attributes[HV_User.GameDataPrefix + key] = value;

        // Null values are left out. The roles "a" and "b" become "a,b", while an empty collection
        // gives null and thus no attribute.
        foreach (var (key, value) in new[] { ("customData", customData), ("extras", extras), ("roles", roles.Count > 0 ? string.Join(',', roles) : null) })
            if (value != null)
                attributes[key] = value;

        BXUser.Create(ModeOf(uLoginType), uName, attributes, tag, Kestrova.Login.Current?.Key);
    }

    /// <summary>
    /// Stores a value under the game's key and under its mapped key. The two names are stored under
    /// the mapped key only, and "language" also sets "lang" to the mapped code.
    /// </summary>
    static void SetProfileAttribute(OrderedDictionary<string, string> profile, string key, string value)
    {
        if (key is not ("firstName" or "lastName"))
            profile[key] = value;

        profile[GetMappedKey(key)] = value;
        if (key == "language")
            profile["lang"] = GetMappedLanguageCode(value);
    }

    /// <summary>
    /// The backend's name for a kind of login is the enum's name in lower case: UserName gives
    /// "username". The invariant culture keeps this the same on machines of any language.
    /// </summary>
    static string ModeOf(HV_Login_Type type) => type.ToString().ToLowerInvariant();

    void OnProfileCreated(BXUser user, string? tag)
    {
        bIsNewUser = true;
        hasFetchedMailbox = false;
        InitializePlayer(user);
        player!.loggedInOn = TimeInSeconds;
        OnSuccess(user, tag);
        Report("LOGIN_CREATED");
        OnCreateLoginSuccessEvent.Raise(player!, tag);
        // The events have been raised by now, but a skipped login also skips the currencies and
        // scores below.
        if (isLoginSkipped)
            return;

        // Amounts of 0 create the currencies in the backend's wallet.
        CreditWallet(userName, new Dictionary<string, float> { ["currency_1"] = 0, ["currency_2"] = 0, ["currency_3"] = 0, ["currency_4"] = 0 }, null);
        var initialScores = new Dictionary<string, string> { ["rank"] = "0" };
        foreach (var score in HV_ScoreTable.CustomScoreNames)
            initialScores[score] = "0.0";

        UpdateProfileScores(userName, initialScores, null, null);
        // This sets loginType to UserName, whichever type the profile was created with, so later
        // logins without a name use the user name.
        Login(userName, HV_Login_Type.UserName, tag);
    }

    /// <summary>Logs the player in; without a name, the one whom this machine remembers. The key of the game's own login serves as the password.</summary>
    public void Login(string? uName, HV_Login_Type uLoginType, string? tag)
    {
        // Name and type are replaced together: a name given with the type None is ignored, and the
        // remembered name is used with the remembered type.
        if (string.IsNullOrEmpty(uName) || uLoginType == HV_Login_Type.None)
            uName = userName;
        else
            loginType = uLoginType;

        if (GetUser(loginType, uName) is { } user && InitialCheck(tag))
            user.Login(Kestrova.Login.Current?.Key, tag);
    }

    void OnLoginSucceeded(BXUser user, string? tag)
    {
        // Set before the events, so that the test after them can tell whether a listener has
        // logged the player out.
        bIsLoggedIn = true;
        hasFetchedMailbox = false;
        SavedData ??= [];
        InitializePlayer(user);
        // InitializePlayer reads the player's dictionaries only the first time: for a new profile, when it was created. Since then,
        // GameService.CarryOverEntries may have added the leagues of the player's former login.
        foreach (var (name, value) in user.attribs)
            player!.FindDictionary(name)?.Merge(value ?? "");

        player!.loggedInOn = TimeInSeconds;
        // Keeps the version of the former login before ChangeProfile, further down, sends the
        // attributes of this device.
        player.login?.prev_hv_version = player.login.hv_version;
        // A 0 in either coordinate counts as no location: 0 and 12.5 leave the former values in
        // place and save nothing.
        if (player.user is { latitude: not 0, longitude: not 0 } location)
        {
            latitude = (float)location.latitude;
            longitude = (float)location.longitude;
            Save();
        }

        OnSuccess(user, tag);
        Report("LOGIN_SUCCESSFULL");
        OnLoginSuccessEvent.Raise(player, tag);
        if (!bIsLoggedIn)
            return;   // a listener has logged the player out

        // Must precede GetChanges, which reads the display name that this sets.
        InitializeDisplayName();
        ChangeProfile(user, GetChanges(user), null);
        GetUserSavedData(userName, null, null, tag);
        HV_ServerLayer.InitInventory(user);
    }

    void InitializeDisplayName()
    {
        var nameFormat = player!.display_name;
        if (nameFormat == "")
            HV_ServerLayer.Settings.displayNameFormat = HV_DisplayName.Default;

        player.display_name = $"{HV_ServerLayer.Settings.displayNameFormat}";
    }

    /// <summary>The attributes that have changed since the player's last login.</summary>
    IEnumerable<KeyValuePair<string, string>> GetChanges(BXUser user)
    {
        var profile = CreateDeviceAttributes();
        var language = DeviceInfoManager.GetLanguage();
        profile["language"] = language;
        profile["lang"] = GetMappedLanguageCode(language);
        // Prefers the name stored on this machine, and falls back on the profile's name if that is
        // null or empty.
        profile["name"] = PersistentDataManager.GetDisplayedName() is { Length: > 0 } name ? name : player!.user.name;
        if (PersistentDataManager.GetPictureUrl() is { } emblem)
            profile["picture_url"] = emblem;

        // A player without a group is stored as "0", not as an empty text.
        profile["event_group_id"] = player!.user.event_group_id is { Length: > 0 } group ? group : "0";
        profile["display_name"] = player.display_name;
        // A missing attribute counts as "", so a new one with an empty value isn't sent. The
        // filter runs only when the result is enumerated, and compares with the user's attributes
        // as they are then.
        return profile.Where(attribute => user.attribs.GetValueOrDefault(attribute.Key, "") != attribute.Value);
    }

    /// <summary>
    /// Joins the player's details with semicolons; a null leaves its field empty but keeps the
    /// semicolon. It needs a player, so call it after InitializePlayer.
    /// </summary>
    void Report(string eventName) =>
        HVPluginsManager.SendAnalyticsEvent(eventName, $"{player!.userName};{player.user.name};{player.FB_ID};{player.login?.FB_Email}");
}
