using System.Security.Cryptography;
using System.Text;

namespace Services;

/// <summary>Names and keys that nobody can guess. Of keys the store knows only a digest.</summary>
static class Secret
{
    const string Letters = "abcdefghijklmnopqrstuvwxyz0123456789";

    public static string CreateKey() => RandomNumberGenerator.GetString(Letters, 32);

    /// <summary>Creates a random id of lowercase letters and digits: other characters would break nicks, lists and tags of the game.</summary>
    public static string CreateId(char first) => first + RandomNumberGenerator.GetString(Letters, 9);

    public static string Digest(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
