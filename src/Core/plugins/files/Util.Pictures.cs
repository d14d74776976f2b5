using SkiaSharp;

namespace HVPlugins;

public static partial class Util
{
    const int JpegQuality = 75;

    /// Reads aside; none when there is no such picture.
    public static void LoadImageFromFilePath(string path, Action<Picture?> callback) =>
        ReadFile_Asynchronous_Bytes(path, bytes => callback(bytes is null ? null : Picture.FromFile(path, bytes)));

    /// None for a file that is missing or no picture. How it is kept in memory is up to the engine.
    public static Picture? LoadTextureFromFile(string filePath, bool highQuality, bool shouldCompress)
    {
        if (ReadFile_Bytes(filePath) is { } bytes)
            return Picture.FromFile(filePath, bytes);
        HVPluginsLogs.Log($"LoadTextureFromFile()->>Image does not exist for path: {filePath}");
        return null;
    }

    /// As PNG where the path says so, else as JPEG. Failures reach the caller.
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
