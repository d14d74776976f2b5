using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Services;

/// <summary>How the game's plugins pack their texts: encrypted, compressed, in Base64, or several of these.</summary>
public sealed class PluginEncoding(string key, string vector)
{
    const int MaxTextBytes = 256 << 10;

    public static string ToBase64(byte[] bytes) => Convert.ToBase64String(bytes);

    public static byte[] ToBytes(string text) => Encoding.UTF8.GetBytes(text);

    public byte[] Encrypt(byte[] plain)
    {
        using var aes = Aes.Create();
        aes.Key = Encoding.ASCII.GetBytes(key);
        return aes.EncryptCbc(plain, Encoding.ASCII.GetBytes(vector));
    }

    public string Decrypt(string base64) => Encoding.UTF8.GetString(DecryptBytes(base64));

    /// <summary>Throws a Refusal for a text that wasn't encrypted with this key.</summary>
    public byte[] DecryptBytes(string base64)
    {
        try
        {
            using var aes = Aes.Create();
            aes.Key = Encoding.ASCII.GetBytes(key);
            return aes.DecryptCbc(Convert.FromBase64String(base64), Encoding.ASCII.GetBytes(vector));
        }
        catch (Exception problem) when (problem is FormatException or CryptographicException)
        {
            throw Refusal.BadRequest("The text must be encrypted with this game's key.");
        }
    }

    public static byte[] Zip(byte[] plain)
    {
        var packed = new MemoryStream();
        using (var zip = new ZLibStream(packed, CompressionLevel.Fastest))
            zip.Write(plain);

        return packed.ToArray();
    }

    /// <summary>Throws a Refusal for a text that wasn't packed by <see cref="Zip"/>, or is larger than anybody needs.</summary>
    public static string Unzip(string base64)
    {
        try
        {
            using var zip = new ZLibStream(new MemoryStream(Convert.FromBase64String(base64)), CompressionMode.Decompress);
            var text = new byte[MaxTextBytes];
            var size = zip.ReadAtLeast(text, text.Length, throwOnEndOfStream: false);
            if (size < text.Length)
                return Encoding.UTF8.GetString(text, 0, size);
        }
        catch (Exception problem) when (problem is FormatException or InvalidDataException)
        {
            // refused below
        }

        throw Refusal.BadRequest($"The text must be compressed, with less than {MaxTextBytes} bytes of content.");
    }
}
