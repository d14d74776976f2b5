namespace Kestrova.Tests;

/// <summary>A player who has just begun, with the shipped catalogue. Their progress outlives a restart.</summary>
sealed class NewPlayer : IDisposable
{
    /// <summary>Added to the machine's clock: tests begin at noon, so that no day ends in the middle of one.</summary>
    static readonly TimeSpan untilNoon = TimeSpan.FromHours(12) - DateTime.Now.TimeOfDay;

    DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public Game Game { get; private set; } = null!;

    public PlayerData Save => PersistentDataManager.playerData!;

    readonly string? data;

    /// <summary><paramref name="data"/> replaces the shipped data.</summary>
    public NewPlayer(string? data = null)
    {
        this.data = data;
        Start();
    }

    void Start()
    {
        var folders = GameFolders.In(folder.FullName);
        Game = new(folders: folders with { Data = data ?? folders.Data });
        HVTimer.Instance.StartStopwatch((DateTimeOffset.Now + untilNoon).ToUnixTimeMilliseconds());
        HVGameVariable.Instance.Init(isAbTesting: false);
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        LocalizationPlatform.LoadLocalization();
        PersistentDataManager.LoadPlayerData("", "");
    }

    public void Restart()
    {
        Game.Dispose();
        Start();
    }

    /// <summary>Like <see cref="Restart"/>, but the game is killed.</summary>
    public void CrashAndRestart()
    {
        var left = Copy();
        Dispose();
        folder = left;
        Start();
    }

    /// <summary>
    /// Returns what <paramref name="inspect"/> finds after kills at several moments of <paramref name="act"/>: each time, more of what it writes has
    /// reached the disk. Nothing runs until the result is enumerated.
    /// </summary>
    public IEnumerable<T> CrashDuring<T>(Action act, Func<T> inspect, int moments = 12)
    {
        var before = Journal(folder).Length;
        act();
        Game.Dispose();
        var originalFolder = folder;
        var written = Journal(folder).Length - before;
        for (var moment = 0; moment <= moments; moment++)
        {
            folder = Copy();
            using (var journal = Journal(folder).OpenWrite())
                journal.SetLength(before + written * moment / moments);

            Start();
            yield return inspect();
            Dispose();
            folder = originalFolder;
        }

        Start();
    }

    static FileInfo Journal(DirectoryInfo folder) =>
        folder.GetFiles("*.journal", SearchOption.AllDirectories).MaxBy(file => int.Parse(Path.GetFileNameWithoutExtension(file.Name)))!;

    DirectoryInfo Copy()
    {
        var copy = Directory.CreateTempSubdirectory();
        TestFolder.Copy(folder.FullName, copy.FullName);
        return copy;
    }

    public void Dispose()
    {
        Game.Dispose();
        folder.Delete(recursive: true);
    }
}
