namespace HVPlugins;

/// <summary>Nothing in the game uses this. Game files that come separately from the program. This build has everything in one.</summary>
public static class OBBDownloader
{
    public static bool StartOBBDownload() => false;
    public static bool IsOBBFileNotExist() => false;
}
