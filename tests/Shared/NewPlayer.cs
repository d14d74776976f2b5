namespace Kestrova.Tests;

/// A player who has just begun, with the shipped catalogue. His progress outlives a restart.
sealed class NewPlayer : IDisposable
{
    DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public Game Game { get; private set; } = null!;

    public PlayerData Save => PersistentDataManager.playerData!;

    public NewPlayer() => Start();

    void Start()
    {
        Game = new(folders: GameFolders.In(folder.FullName));
        HVGameVariable.Instance.Init(false);
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        LocalizationPlatform.LoadLocalization();
        PersistentDataManager.LoadPlayerData("", "");
    }

    public void Restart()
    {
        Game.Dispose();
        Start();
    }

    /// As Restart, but the game gets no chance to end in order.
    public void Kill()
    {
        var left = Directory.CreateTempSubdirectory();
        foreach (var file in folder.GetFiles("*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(left.FullName, Path.GetRelativePath(folder.FullName, file.FullName));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            file.CopyTo(copy);
        }
        Dispose();
        folder = left;
        Start();
    }

    public void Dispose()
    {
        Game.Dispose();
        folder.Delete(recursive: true);
    }
}
