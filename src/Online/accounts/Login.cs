namespace Kestrova;

/// Proves a player to the services: his id, and the key that this login gave.
public sealed record Login(string UserId, string Key)
{
    /// Of this installation; it outlives the program. The key is enciphered with the installation's secret, which lies elsewhere.
    public static Login? Current
    {
        get => Prefs.GetText(BackendManager.LoggedInKey) is { Length: > 0 } user
            && InstallationId.Decipher(Prefs.GetText(BackendManager.SessionKey)) is { Length: > 0 } key
            ? new(user, key)
            : null;
        set
        {
            Prefs.Delete(BackendManager.SessionKey);   // first: a new name with an old key would be a forgery
            if (value is null)
            {
                Prefs.Delete(BackendManager.LoggedInKey);
                return;
            }
            Prefs.Set(BackendManager.LoggedInKey, value.UserId);
            Prefs.Set(BackendManager.SessionKey, InstallationId.Encipher(value.Key));
        }
    }

    /// None unless it succeeded.
    public static Login? From(ServiceCall login) =>
        login.Succeeded && login.Reply["user_id"].AsString is { Length: > 0 } user && login.Reply["skey"].AsString is { Length: > 0 } key
            ? new(user, key)
            : null;
}
