using Brevix;

namespace Kestrova;

/// <summary>The player's linked accounts, devices and display name.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    const string Facebook = "FB";
    const string Google = "GP";

    /// <summary>The kind of account whose token is being sent.</summary>
    HV_Login_Type tokenType;

    void SubscribeToAccounts()
    {
        Subscribe(Events.Social.OnTokenUpdateSuccess, tag =>
        {
            OnSuccess(null, tag);
            player?.LoadPicture(tokenType == HV_Login_Type.Google ? player.login!.GP_PicUrl : player.login!.FB_PicUrl);
            (tokenType == HV_Login_Type.Google ? OnSetGooglePlusTokenSuccessEvent : OnSetFacebookTokenSuccessEvent).Raise(tag);
        });
        Subscribe(Events.Social.OnTokenUpdateFailed, (error, tag) =>
            Fail(tokenType == HV_Login_Type.Google ? OnSetGooglePlusTokenFailureEvent : OnSetFacebookTokenFailureEvent, error, tag));
        Subscribe(Events.Notifications.OnDeviceRegistrationSucceeded, tag => RaiseSuccess(OnRegisterDeviceTokenSuccessEvent, tag));
        Subscribe(Events.Notifications.OnDeviceUnregistrationSucceeded, tag => RaiseSuccess(OnUnRegisterDeviceTokenSuccessEvent, tag));
        Relay(Events.Notifications.OnDeviceRegistrationFailed, OnRegisterDeviceTokenFailureEvent);
        Relay(Events.Notifications.OnDeviceUnregistrationFailed, OnUnRegisterDeviceTokenFailureEvent);
    }

    public void LinkFBAccount(string fbId, string fbEmail, string fbPicUrl, string fName, string lName, string? tag) =>
        Link(HV_Login_Type.Facebook, Facebook, fbId, fbEmail, fbPicUrl, tag, ("first_name", fName), ("last_name", lName));

    /// <summary>Links a Google account. The names of a linked Facebook account are kept.</summary>
    public void LinkGPAccount(string gpId, string gpEmail, string gpPicUrl, string fName, string lName, string? tag) =>
        Link(HV_Login_Type.Google, Google, gpId, gpEmail, gpPicUrl, tag, player?.IsFBLinked == true ? [] : [("first_name", fName), ("last_name", lName)]);

    void Link(HV_Login_Type type, string kind, string id, string email, string picture, string? tag, params (string, string)[] names)
    {
        if (id == "" || !isPlayerValid || CurrentPlayerUser is not { } user || !InitialCheck(tag))
            return;

        var attributes = new OrderedDictionary<string, string> { [kind + "_ID"] = id, [GetMappedKey(kind + "_ID")] = id };
        AddNonEmpty(attributes, [.. names, (kind + "_Email", email), (kind + "_PicUrl", picture), ("picture_url", picture)]);
        var wasGuest = player!.user.bIsGuest;
        if (wasGuest)
            AddNewName(attributes, id);

        ChangeProfile(user, attributes, TextOrDefault(tag, id), () =>
        {
            OnLinkAccountSuccessEvent.Raise(type, tag);
            if (wasGuest)
                OnUpdateUserNameSuccessEvent.Raise(userName, tag);
        }, OnLinkAccountFailureEvent);
    }

    /// <summary>Adds the attributes that give the player a name of their own. This ends their role as a guest.</summary>
    void AddNewName(OrderedDictionary<string, string> attributes, string newName)
    {
        attributes["username"] = newName;
        attributes["prev_username"] = userName;
        var roles = player!.user.roles.Split(',');
        if (roles.Contains($"{HV_Role_Type.Guest}"))
            attributes["roles"] = string.Join(',', roles.Where(role => role != $"{HV_Role_Type.Guest}"));
    }

    public void DeLinkSocialAccount(bool bDelinkFB, bool bDelinkGP, string? tag)
    {
        if (!isPlayerValid || CurrentPlayerUser is not { } user)
            return;

        var clearedAttributes = new OrderedDictionary<string, string>();
        if (bDelinkFB && player!.IsFBLinked)
            ClearAccount(Facebook);

        if (bDelinkGP && player!.IsGPLinked)
            ClearAccount(Google);

        if (clearedAttributes.Count > 0 && InitialCheck(tag))
            ChangeProfile(user, clearedAttributes, TextOrDefault(tag, nameof(DeLinkSocialAccount)),
                () => OnDeLinkSocialAccountSuccessEvent.Raise(tag), OnDeLinkSocialAccountFailureEvent);

        void ClearAccount(string kind)
        {
            foreach (var key in new[] { kind + "_ID", GetMappedKey(kind + "_ID"), kind + "_Email", kind + "_PicUrl", "picture_url" })
                clearedAttributes[key] = "";
        }
    }

    /// <summary>Sends the token that lets the backend ask this account for friends. DateTime.MinValue stands for a token that never expires.</summary>
    public void SetAccessToken(HV_Login_Type linkType, string linkId, string token, DateTime expiry, string? tag)
    {
        var isLinked = linkType switch
        {
            HV_Login_Type.Facebook => player?.IsFBLinked == true,
            HV_Login_Type.Google => player?.IsGPLinked == true,
            _ => false,
        };
        if (linkId == "" || token == "" || !isLinked)
            return;

        var mustBeSent = IsAccessTokenExpired(linkType, expiry);
        if (!mustBeSent || !InitialCheck(tag))
            return;

        tokenType = linkType;
        new BXUser(linkType == HV_Login_Type.Google ? "google" : "fb", linkId)
            .UpdateToken(token, ConvertToUnixTimestamp(expiry == DateTime.MinValue ? DateTime.MaxValue : expiry), TextOrDefault(tag, linkId));
    }

    /// <summary>True if the token must be sent: its expiry differs from the last known one, or none is known.</summary>
    public bool IsAccessTokenExpired(HV_Login_Type linkType, DateTime expiry)
    {
        var knownExpiry = linkType switch { HV_Login_Type.Facebook => facebookExpiry, HV_Login_Type.Google => googleExpiry, _ => "" };
        return knownExpiry == "" || expiry == DateTime.MinValue || knownExpiry != $"{expiry}";
    }

    /// <summary>Changes the device in a profile. This can be another player's profile, if the device once belonged to it.</summary>
    public void UpdateDeviceID(string deviceID, string uName, HV_Login_Type lType, string? tag)
    {
        if (!isPlayerValid || GetUser(lType, uName) is not { } user || !InitialCheck(tag))
            return;

        var attributes = uName == userName ? CreateDeviceAttributes() : [];
        if (deviceID == "" && user.attribs.GetValueOrDefault("device_id") is { Length: > 0 } old)
            attributes["old_device_id"] = old;

        attributes["device_id"] = deviceID;
        ChangeProfile(user, attributes, TextOrDefault(tag, deviceID), () => OnUpdateDeviceIDSuccessEvent.Raise(tag), OnUpdateDeviceIDFailureEvent);
    }

    /// <summary>Changes which of the player's names is shown, not the names themselves.</summary>
    public void UpdateDisplayName(HV_DisplayName displayName, string? tag)
    {
        if (!IsLoginCreated || !isPlayerValid || CurrentPlayerUser is not { } user || !InitialCheck(tag))
            return;

        ChangeProfile(user, [new("display_name", $"{displayName}")], tag, () =>
        {
            HV_ServerLayer.Settings.displayNameFormat = displayName;
            OnUpdateDisplayNameSuccessEvent.Raise(tag);
        }, OnUpdateDisplayNameFailureEvent);
    }

    public void UpdateUserName(string uName, string? tag)
    {
        if (!IsLoginCreated || !isPlayerValid || uName == "" || uName == userName || CurrentPlayerUser is not { } user || !InitialCheck(tag))
            return;

        var attributes = new OrderedDictionary<string, string>();
        AddNewName(attributes, uName);
        ChangeProfile(user, attributes, tag, () =>
        {
            Report("USERNAME_CHANGED");
            OnUpdateUserNameSuccessEvent.Raise(userName, tag);
        }, OnUpdateUserNameFailureEvent);
    }

    public void RegisterDeviceToken(string deviceToken, string? tag)
    {
        if (deviceToken != "" && IsLoginCreated && CurrentPlayerUser is { } user && InitialCheck(tag))
            BXManager.RegisterDeviceForPushNotifications(user, deviceToken, TextOrDefault(tag, deviceToken));
    }

    public void UnRegisterDeviceToken(string? tag)
    {
        if (IsLoginCreated && CurrentPlayerUser is { } user && InitialCheck(tag))
            BXManager.UnregisterDeviceFromPushNotifications(user, tag);
    }

    public void GetGPAccessTokenExpiry(string accessToken, string? tag)
    {
        if (accessToken != "" && InitialCheck(tag))
            StartTask(AskForExpiry(accessToken, TextOrDefault(tag, "gp_token_expiry")));
    }

    Steps AskForExpiry(string token, string tag)
    {
        var reply = Web.Get($"{Settings.Text("googleTokenUrl")}/oauth2/v1/tokeninfo?access_token={Uri.EscapeDataString(token)}");
        yield return Until(reply);
        var data = WireJson.Read(reply.Text);
        if (data?.GetValueOrDefault("expires_in") is long seconds)
        {
            OnSuccess(seconds, tag);
            OnGetGPAccessTokenExpirySuccessEvent.Raise(seconds, tag);
        }
        else
            Fail(OnGetGPAccessTokenExpiryFailureEvent, BXException.Server(data is null ? "Invalid JSON in output" : "No Data in output"), tag);
    }
}
