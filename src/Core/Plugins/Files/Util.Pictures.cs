using SkiaSharp;

namespace HVPlugins;

public static partial class Util
{
    const int JpegQuality = 75;

    /// <summary>Reads on another thread. The callback gets null when there is no such picture.</summary>
    public static void LoadImageFromFilePath(string path, Action<Picture?> callback) =>
        ReadFile_Asynchronous_Bytes(path, bytes => callback(bytes is null ? null : Picture.FromFile(path, bytes)));

    /// <summary>Null for a file that is missing or isn't a picture. <paramref name="highQuality"/> and <paramref name="shouldCompress"/> aren't read.</summary>
    public static Picture? LoadTextureFromFile(string filePath, bool highQuality, bool shouldCompress)
    {
        if (ReadFile_Bytes(filePath) is { } bytes)
            return Picture.FromFile(filePath, bytes);

        HVPluginsLogs.Log($"LoadTextureFromFile()->>Image does not exist for path: {filePath}");
        return null;
    }

    /// <summary>Writes a PNG if the path says so, else a JPEG. Throws when the file can't be written.</summary>
    public static void SaveTextureInLocalStorage(Picture texture, string? filePath)
    {
        if (string.IsNullOrEmpty(filePath))
        {
            HVPluginsLogs.Log("FileName is null");
            return;
        }

        var format = filePath.Contains(".png") ? SKEncodedImageFormat.Png : SKEncodedImageFormat.Jpeg;
        using var encoded = texture.Image!.Encode(format, JpegQuality);
        SafeFile.Write(filePath, encoded.AsSpan());
    }

    public static void DestroyTexture(Picture? tex) => tex?.Dispose();
}
