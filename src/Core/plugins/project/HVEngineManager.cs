namespace HVPlugins;

/// Where the plugins keep their files, and the component that their tasks run on.
public static class HVEngineManager
{
    const string FOLDER_DATA = "dunmoregames";

    static readonly CurrentInstance<Component> instance = new();

    public static Component taskHost
    {
        get => instance.It ?? throw new InvalidOperationException("The plugins haven't been started.");
        set => instance.It = value;
    }

    /// The plugins' folder, without a slash at its end.
    public static string GetHVPluginsDataFolderPath() => AndroidNativeManager.GetAppDataDir() + "/" + FOLDER_DATA;

    /// The folder for files that the player may see and change.
    public static string GetExternalHVPluginsDataFolder() => AndroidNativeManager.GetExternalStoragePath() + "/HalvernGames";
}
