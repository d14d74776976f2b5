namespace Kestrova;

/// <summary>Proves a player to the services, by their id and the key of this login.</summary>
public sealed record Login(string UserId, string Key)
{
    /// <summary>The login of this installation; it is kept between starts. The key is encrypted with the installation's secret, which is in another file.</summary>
    public static Login? Current
    {
        get => Prefs.GetText(BackendManager.LoggedInUserIdKey) is { Length: > 0 } user
            && InstallationId.Decrypt(Prefs.GetText(BackendManager.SessionKeyPreference)) is { Length: > 0 } key
            ? new(user, key)
            : null;
        set
        {
            Prefs.Delete(BackendManager.SessionKeyPreference);   // first: the new id must never stand beside the old key
            if (value is null)
            {
                Prefs.Delete(BackendManager.LoggedInUserIdKey);
                return;
            }

            Prefs.Set(BackendManager.LoggedInUserIdKey, value.UserId);
            Prefs.Set(BackendManager.SessionKeyPreference, InstallationId.Encrypt(value.Key));
        }
    }

    /// <summary>Reads the login from a reply; null if the request failed.</summary>
    public static Login? FromReply(ServiceCall login) =>
        login.Succeeded && login.Reply["user_id"].AsString is { Length: > 0 } user && login.Reply["skey"].AsString is { Length: > 0 } key
            ? new(user, key)
            : null;
}
