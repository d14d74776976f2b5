/*
 * Sends the player's attributes to the backend and turns fetched profiles into users of the game.
 * UpdateProfile and UpdateGameData collect pairs of names and values and hand them to
 * ChangeProfile, which sends one change after the other. A reply to GetProfile reaches
 * OnProfileRetrieved with just a user and a tag, so a forced request is marked in the tag itself,
 * and SplitForcedTag removes the mark before the tag is passed on. The player's own profile renews
 * their record, while another user's becomes the current opponent unless the request was forced.
 */
using System.Globalization;
using System.Text.Json;
using Brevix;

namespace Kestrova;

/// <summary>The profiles that the backend keeps of players.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>The end of the tags of forced requests; see <see cref="GetProfile"/>.</summary>
    const string ForcedProfileTag = "<|()|>";

    partial void SubscribeToProfile()
    {
        Subscribe(Events.UserProfile.OnProfileRetrieved, OnProfileRetrieved);
        Subscribe(Events.UserProfile.OnProfileRetrievalFailed, OnProfileRetrievalFailed);
        SubscribeToProfileChanges();
    }

    /// <summary>The backend's name for an attribute of the game.</summary>
    public static string GetMappedKey(string key) => key switch
    {
        "firstName" => "first_name",
        "lastName" => "last_name",
        "FB_ID" => "fbid",
        "GP_ID" => "googleid",
        "FB_PicUrl" or "GP_PicUrl" => "picture_url",
        _ => key,
    };

    /// <summary>The code of a language, by its English name.</summary>
    public static string GetMappedLanguageCode(string language) => language switch
    {
        "French" => "fr",
        "German" => "de",
        "Italian" => "it",
        "Russian" => "ru",
        "Spanish" => "es",
        "Korean" => "ko",
        "Chinese (Simplified)" => "zh-CN",
        "Portuguese (Brazil)" => "pt-BR",
        _ when language.Contains("Chinese") => "zh",
        _ when language.Contains("Portuguese") => "pt",
        _ => "en",
    };

    /// <summary>Returns a new map with what a profile says of the player's device and game.</summary>
    static OrderedDictionary<string, string> CreateDeviceAttributes() => new()
    {
        ["device_id"] = DeviceInfoManager.GetDeviceUniqueIdentifier(),
        ["device"] = "",
        ["hv_game_id"] = PluginsManager.gameId,
        ["hv_device_id"] = DeviceInfoManager.GetDeviceUniqueIdentifier(),
        ["hv_version"] = DeviceInfoManager.GetBuildVersion(),
    };

    /// <summary>Changes these attributes; without any, sends all that the game knows of the player.</summary>
    public void UpdateProfile(IReadOnlyDictionary<string, string>? attribs, string? tag)
    {
        if (isPlayerValid && bIsLoggedIn && IsLoginCreated && CurrentPlayerUser is { } user && InitialCheck(tag))
            ChangeProfile(user, attribs is { Count: > 0 } ? BuildPartialUpdate(attribs) : BuildFullUpdate(), tag);
    }

    /// <summary>
    /// The caller's attributes go in first, and the later ones use TryAdd, so a key that is already
    /// there keeps its value.
    /// </summary>
    OrderedDictionary<string, string> BuildPartialUpdate(IReadOnlyDictionary<string, string> attribs)
    {
        var changed = new OrderedDictionary<string, string>();
        foreach (var (key, value) in attribs)
            SetProfileAttribute(changed, key.Replace("gameData:", HV_User.GameDataPrefix), value);

        // Takes the first device attribute that the caller didn't give: without device_id among
        // theirs it is device_id, with it the empty "device". If they gave all five, the result is
        // a default pair, whose key is null.
        var deviceAttribute = CreateDeviceAttributes().FirstOrDefault(attribute => !attribs.ContainsKey(attribute.Key));   // usually the device's id
        if (deviceAttribute.Key != null)
            changed.TryAdd(deviceAttribute.Key, deviceAttribute.Value);

        AddNonEmpty(changed, ("prev_username", player!.prevUserName), ("display_name", player.display_name));
        return changed;
    }

    /// <summary>
    /// The name is sent even when it is empty. The attributes passed to AddNonEmpty are left out
    /// when empty, so a full update doesn't clear them on the backend.
    /// </summary>
    OrderedDictionary<string, string> BuildFullUpdate()
    {
        var user = player!.user;
        var changed = CreateDeviceAttributes();
        changed["name"] = user.name;
        foreach (var (key, value) in user.gameData?.attribs ?? [])
            changed[HV_User.GameDataPrefix + key] = value;

        // The test for an empty language is needed because GetMappedLanguageCode answers "en" for
        // whatever it doesn't know, and would do so for "" as well.
        AddNonEmpty(changed, ("latitude", FormatDegrees(user.latitude)), ("longitude", FormatDegrees(user.longitude)), ("language", user.language),
            ("lang", user.language == "" ? "" : GetMappedLanguageCode(user.language)), ("display_name", player.display_name),
            ("prev_username", player.prevUserName), ("event_group_id", user.event_group_id), ("customData", user.customData), ("roles", user.roles),
            ("extras", user.extras), ("existingLeagues", player.existingLeagues.Text),
            ("existingEventsData", player.existingEventsData.Text), ("clanMiscData", JsonSerializer.Serialize(player.clanMiscData)));
        return changed;

        // Zero counts as no position. The invariant culture keeps the decimal point, so 48.5
        // becomes "48.5" even where a comma is usual.
        static string FormatDegrees(double value) => value == 0 ? "" : value.ToString(CultureInfo.InvariantCulture);
    }

    static void AddNonEmpty(OrderedDictionary<string, string> to, params (string Key, string Value)[] attributes)
    {
        foreach (var (key, value) in attributes.Where(attribute => attribute.Value != ""))
            to.TryAdd(key, value);
    }

    /// <summary>Saves the data that the game keeps in the profile for itself.</summary>
    public void UpdateGameData(string? tag)
    {
        // ChangeProfile copies the pairs into an array at once, so attributes added while the
        // change waits in the queue don't join it. The event raised here comes after the general
        // one for updated profiles.
        if (IsLoginCreated && CurrentPlayerUser is { } user && player?.user.gameData is { } data && InitialCheck(tag))
            ChangeProfile(user, data.attribs.Select(attribute => KeyValuePair.Create(HV_User.GameDataPrefix + attribute.Key, attribute.Value)), tag,
                () => OnUpdateGameDataSuccessEvent.Raise(data, tag), OnUpdateGameDataFailureEvent);
    }

    /// <summary>Fetches a profile; without a name, the player's own. <paramref name="bForced"/> works even while nobody is logged in.</summary>
    public void GetProfile(string? uName, bool bForced, string? tag)
    {
        var targetName = string.IsNullOrEmpty(uName) ? player?.userName : uName;
        if ((bForced || isPlayerValid) && GetUser(targetName) is { } user && InitialCheck(tag))
            user.RefreshProfile(bForced ? tag + ForcedProfileTag : tag);
    }

    void OnProfileRetrieved(BXUser user, string? tag)
    {
        var (isForced, requestTag) = SplitForcedTag(tag);
        var isRemembered = userName != "" && NameOf(user) == userName;
        // Before there is a valid player, the remembered user name decides, which lets an unforced
        // reply set up the player's record. A forced one is then only reported, even if it is for
        // the same name.
        var isOwn = isPlayerValid ? IsCurrentPlayer(user) : isRemembered && !isForced;
        if (isOwn)
            InitializePlayer(user);

        // Relies on InitializePlayer above, since a remembered user may have had no player record
        // until then.
        var found = isOwn ? player!.CreateUser() : HV_User.Create(user)!;   // the player's own user is always the same object
        if (!isOwn && !isForced)
        {
            CurrentOpponentUser = user;
            ContinueRevenge(found, requestTag);
        }

        OnSuccess(user, requestTag);
        // An unforced reply that arrives when nobody is logged in raises no event.
        if (isForced || isPlayerValid)
            OnGetProfileSuccessEvent.Raise(found, requestTag);
    }

    void OnProfileRetrievalFailed(BXException error, string? tag)
    {
        var requestTag = SplitForcedTag(tag).Tag;
        // The mark is already off, so the caller gets back the tag they gave, as on success.
        Fail(OnGetProfileFailureEvent, error, requestTag);
        FailRevenge(error, requestTag);
    }

    /// <summary>
    /// "a&lt;|()|&gt;" gives true and "a", and "a" gives false and "a". A forced request with a
    /// null tag comes back with an empty one, since only the mark was sent.
    /// </summary>
    static (bool IsForced, string? Tag) SplitForcedTag(string? tag) =>
        tag?.EndsWith(ForcedProfileTag) == true ? (true, tag[..^ForcedProfileTag.Length]) : (false, tag);
}
