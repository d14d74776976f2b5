namespace Kestrova.Tests;

/// <summary>A game whose data files are written by the test. Files that aren't named are missing.</summary>
sealed class CustomDataGame : IDisposable
{
    readonly DirectoryInfo data = Directory.CreateTempSubdirectory();

    public readonly Game Game;
    public readonly List<string> Faults = [];

    /// <summary><paramref name="document"/> is the catalogue; without it, there are only the rows of <paramref name="files"/>.</summary>
    public CustomDataGame(Dictionary<string, string> files, string document = "{}")
    {
        var folder = data.CreateSubdirectory("HalvernGamesData/game_variable_api_files/cdn_files/GameData").FullName;
        foreach (var (name, text) in files)
            File.WriteAllText(Path.Combine(folder, name + ".json"), text);

        Game = new(folders: GameFolders.CreateTemporary() with { Data = data.FullName });
        Game.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error)
                Faults.Add(text);
        };
        StaticDataManager.InitFromGenericDTO([new(document)]);
    }

    public void Dispose()
    {
        Game.Dispose();
        data.Delete(recursive: true);
    }
}
