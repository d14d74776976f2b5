namespace HVPlugins;

/// <summary>Where the plugins keep their files, and the component that their tasks run on.</summary>
public static class HVEngineManager
{
    const string FOLDER_DATA = "dunmoregames";

    static readonly CurrentInstance<Component> instance = new();

    public static Component taskHost
    {
        get => instance.Value ?? throw new InvalidOperationException("The plugins haven't been started.");
        set => instance.Value = value;
    }

    /// <summary>The plugins' folder, without a slash at its end.</summary>
    public static string GetHVPluginsDataFolderPath() => AndroidNativeManager.GetAppDataDir() + "/" + FOLDER_DATA;

    /// <summary>The folder for files that the player may see and change.</summary>
    public static string GetExternalHVPluginsDataFolder() => AndroidNativeManager.GetExternalStoragePath() + "/HalvernGames";
}
