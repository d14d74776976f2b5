using System.Security.Cryptography;
using System.Text;

namespace HVPlugins;

/// <summary>
/// A random id made at the first start, and the secret that proves it. Guest accounts depend on both, so they have a file that no reset
/// and no update clears.
/// </summary>
public static class InstallationId
{
    const int IdLength = 32;

    sealed class Identity
    {
        public readonly string IdAndSecret = ReadOrCreate();
    }

    static readonly PerGame<Identity> identity = new();

    static string FilePath => Path.Combine(Game.Current.Folders.Player, "installation-id");

    public static string Get() => identity.Value.IdAndSecret[..IdLength];

    /// <summary>Only for the service that keeps the guest accounts.</summary>
    public static string Secret => identity.Value.IdAndSecret[IdLength..];

    /// <summary>Tells this folder from its copies, which have the same id and secret.</summary>
    public static string FolderHash =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{Secret} {Environment.MachineName} {FilePath}")));

    static string KeyAndVector => Convert.ToHexString(SHA256.HashData(Encoding.ASCII.GetBytes(Secret)));

    /// <summary>Encrypts a text that only this installation may read.</summary>
    public static string Encrypt(string text) => CryptoUtil.EncryptData(text, KeyAndVector[..32], KeyAndVector[32..48], PaddingMode.PKCS7)!;
    public static string? Decrypt(string text) => CryptoUtil.DecryptData(text, KeyAndVector[..32], KeyAndVector[32..48], PaddingMode.PKCS7);

    /// <summary>Reads the id and the secret, or creates them. Adds the secret that files of the first versions lack.</summary>
    static string ReadOrCreate()
    {
        if (SafeFile.Read(FilePath, Read) is not { } stored)
            return Save(CreateRandomDigits() + CreateRandomDigits());

        return stored.Length > IdLength ? stored : Save(stored + CreateRandomDigits());
    }

    static string CreateRandomDigits() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(IdLength / 2));

    /// <summary>Null for a damaged file.</summary>
    static string? Read(byte[] file)
    {
        var text = Encoding.ASCII.GetString(file);
        var isValid = text.Length is IdLength or 2 * IdLength && text.All(char.IsAsciiHexDigitLower);
        return isValid ? text : null;
    }

    static string Save(string idAndSecret)
    {
        try
        {
            for (var copy = 0; copy < 2; copy++)   // the second one is for when the first is damaged
            {
                SafeFile.Write(FilePath, Encoding.ASCII.GetBytes(idAndSecret), keepPrevious: true);
                if (!OperatingSystem.IsWindows())
                    File.SetUnixFileMode(FilePath, UnixFileMode.UserRead | UnixFileMode.UserWrite);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // An id for this run is better than none: all who have none would share one account.
            Game.Current.Log.Warn($"The installation's id can't be kept: {error.Message}");
        }

        return idAndSecret;
    }
}
