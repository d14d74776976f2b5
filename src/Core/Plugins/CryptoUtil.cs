using System.Security.Cryptography;
using System.Text;

namespace HVPlugins;

/// <summary>
/// Encrypts and decrypts messages to and from the game's services, and their data on this device: AES in CBC mode, texts as Base64. Returns
/// null when that fails.
/// </summary>
public static class CryptoUtil
{
    public static string KEY => Settings.Text("cipherKey");
    public static string IV => Settings.Text("cipherVector");

    /// <summary>Blanks around the text are dropped. An empty text stays empty.</summary>
    public static string? EncryptData(string? data) =>
        string.IsNullOrEmpty(data) ? "" : EncryptData(data.Trim(), KEY, IV, PaddingMode.PKCS7);

    public static string? DecryptData(string? encryptedData) =>
        string.IsNullOrEmpty(encryptedData) ? null : DecryptData(encryptedData.Trim(), KEY, IV, PaddingMode.PKCS7);

    public static byte[]? EncryptBytes(byte[]? plainData) => EncryptBytes(plainData, KEY, IV, PaddingMode.PKCS7);

    /// <summary>Decrypts a Base64 text.</summary>
    public static byte[]? DecryptBytes(string? encryptedData) => DecryptBytes(FromBase64(encryptedData?.Trim()));

    public static byte[]? DecryptBytes(byte[]? encryptedBytes) =>
        DecryptBytes(encryptedBytes, KEY, IV, PaddingMode.PKCS7);

    public static string? EncryptData(string? normalText, string key, string iv, PaddingMode paddingMode) =>
        EncryptBytes(Encoding.UTF8.GetBytes(normalText ?? ""), key, iv, paddingMode) is { } bytes
            ? Convert.ToBase64String(bytes)
            : null;

    public static string? DecryptData(string? encryptedData, string key, string iv, PaddingMode paddingMode)
    {
        if (DecryptBytes(FromBase64(encryptedData), key, iv, paddingMode) is not { } plain)
            return null;

        var text = Encoding.UTF8.GetString(plain).TrimStart('\uFEFF');
        return paddingMode == PaddingMode.Zeros ? text.Replace("\0", "") : text;
    }

    static byte[]? FromBase64(string? text) => text is null ? null : Try("Decryption", () => Convert.FromBase64String(text));

    public static byte[]? EncryptBytes(byte[]? plainText, string key, string iv, PaddingMode paddingMode) =>
        plainText is null ? null : Try("Encryption", () =>
        {
            using var aes = Aes.Create();
            aes.Key = Encoding.UTF8.GetBytes(key);
            return aes.EncryptCbc(plainText, Encoding.UTF8.GetBytes(iv), paddingMode);
        });

    public static byte[]? DecryptBytes(byte[]? encryptedBytes, string key, string iv, PaddingMode paddingMode) =>
        encryptedBytes is null ? null : Try("Decryption", () =>
        {
            using var aes = Aes.Create();
            aes.Key = Encoding.UTF8.GetBytes(key);
            return aes.DecryptCbc(encryptedBytes, Encoding.UTF8.GetBytes(iv), paddingMode);
        });

    /// <summary>Reads and decrypts a text file.</summary>
    public static string? DecryptDataFromFile(string filePath, string logPrefix = "") =>
        DecryptData(Util.ReadFile(filePath, logPrefix));

    /// <summary>Encrypts a text file in place.</summary>
    public static bool EncryptFile(string filePath) =>
        Util.ReadFile(filePath) is { } text && EncryptData(text) is { Length: > 0 } encrypted
        && Util.WriteFile(filePath, encrypted, append: false);

    /// <summary>Decrypts a text file in place.</summary>
    public static bool DecryptFile(string filePath) =>
        DecryptDataFromFile(filePath) is { Length: > 0 } text && Util.WriteFile(filePath, text, append: false);

    static byte[]? Try(string operation, Func<byte[]> work)
    {
        try
        {
            return work();
        }
        catch (Exception error) when (error is CryptographicException or FormatException or ArgumentException)
        {
            HVPluginsLogs.Log($"Error in {operation} {error.Message}");
            return null;
        }
    }
}
