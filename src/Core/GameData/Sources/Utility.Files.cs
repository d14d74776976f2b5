namespace Kestrova;

public static partial class Utility
{
    const string ShippedFolder = "HalvernGamesData/game_variable_api_files/";

    /// <summary>Data files for every kind of device.</summary>
    internal const string ShippedFilesFolder = ShippedFolder + "cdn_files/";

    /// <summary>The text of a data file like "GameData/Offer.json": the downloaded copy, else the one shipped with the game.</summary>
    public static string? GetFileData(string path) => PluginsManager.GetFileData(path) ?? loadLocal(path);

    /// <summary>All copies of a data file, the newest first. A downloaded copy may hold anything: readers that can't use it go on to the next.</summary>
    public static IEnumerable<string> ReadDownloadedAndShipped(string path)
    {
        if (GameBalancingPlugin.GetDownloadedFileData(path) is { } downloaded)
            yield return downloaded;

        if (loadLocal(path) is { } shipped)
            yield return shipped;
    }

    /// <summary>Reads only the shipped copy. Ignores the first dot of the path and what follows it.</summary>
    public static string? loadLocal(string path)
    {
        var name = path.Split('.')[0];
        return Resources.Text(ShippedFolder + "cdn_files_android/" + name) ?? Resources.Text(ShippedFilesFolder + name);
    }
}
