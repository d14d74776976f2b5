using System.Security.Cryptography;
using System.Text;

namespace Kestrova;

/// Proves a player to the services: his id, and the key that this login gave.
public sealed record Login(string UserId, string Key)
{
    /// Of this installation; it outlives the program. The key is enciphered with the installation's secret, which lies elsewhere.
    public static Login? Current
    {
        get => Prefs.GetText(BackendManager.LoggedInKey) is { Length: > 0 } user
            && Decipher(Prefs.GetText(BackendManager.SessionKey)) is { Length: > 0 } key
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
            Prefs.Set(BackendManager.SessionKey, value.Enciphered);
        }
    }

    public string Enciphered => CryptoUtil.EncryptData(Key, Cipher[..32], Cipher[32..48], PaddingMode.PKCS7)!;

    public static string? Decipher(string key) => CryptoUtil.DecryptData(key, Cipher[..32], Cipher[32..48], PaddingMode.PKCS7);

    static string Cipher => Convert.ToHexString(SHA256.HashData(Encoding.ASCII.GetBytes(InstallationId.Secret)));

    /// None unless it succeeded.
    public static Login? From(ServiceCall login) =>
        login.Succeeded && login.Reply["user_id"].AsString is { Length: > 0 } user && login.Reply["skey"].AsString is { Length: > 0 } key
            ? new(user, key)
            : null;
}
