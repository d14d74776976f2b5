using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace HVPlugins;

/// <summary>
/// Compresses and unpacks texts in the services' format: zlib, as Base64 where a text is needed. Also computes digests.
/// </summary>
public static partial class Util
{
    const int MaxContentBytes = 256 << 20;   // against decompression bombs

    /// <summary>Null for an empty text.</summary>
    public static byte[]? CompressToBytes(string? data)
    {
        if (string.IsNullOrEmpty(data))
            return null;

        using var packed = new MemoryStream();
        using (var packer = new ZLibStream(packed, CompressionLevel.SmallestSize))
            packer.Write(Encoding.UTF8.GetBytes(data));

        return packed.ToArray();
    }

    /// <summary>Compresses a text, and returns Base64.</summary>
    public static string? CompressToString(string? data) =>
        CompressToBytes(data) is { } bytes ? Convert.ToBase64String(bytes) : null;

    public static byte[]? DecompressBytes(byte[]? compressedBytes) =>
        compressedBytes is null ? null : Try("Can't unpack", null, () => Unpack(compressedBytes));

    public static string? DecompressToString(byte[]? compressedBytes) =>
        DecompressBytes(compressedBytes) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    public static string? DecompressToString(string? compressedBase64String) =>
        string.IsNullOrEmpty(compressedBase64String)
            ? null
            : DecompressToString(Try("Can't unpack", null, () => Convert.FromBase64String(compressedBase64String)));

    static byte[] Unpack(byte[] packed)
    {
        using var unpacker = new ZLibStream(new MemoryStream(packed), CompressionMode.Decompress);
        using var content = new MemoryStream();
        var part = new byte[1 << 16];
        var count = unpacker.Read(part);
        while (count > 0)
        {
            content.Write(part, 0, count);
            if (content.Length > MaxContentBytes)
                throw new InvalidDataException("The content is too large.");

            count = unpacker.Read(part);
        }

        return content.ToArray();
    }

    /// <summary>32 lowercase hexadecimal digits.</summary>
    public static string GenerateMD5FromString(string input) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(input)));
}
