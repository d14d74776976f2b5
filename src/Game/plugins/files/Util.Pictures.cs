namespace HVPlugins;

public static partial class Util
{
    /// None for a file that is missing or no picture. How it is kept in memory is up to the engine.
    public static Picture? LoadTextureFromFile(string filePath, bool highQuality, bool shouldCompress) =>
        ReadFile_Bytes(filePath) is { } bytes ? Picture.FromFile(filePath, bytes) : null;
}
