namespace Kestrova.Benchmarks.Online;

/// One machine of a player who has several. Each of his deeds leaves its mark in the progress, and pays a dollar.
sealed partial class PlayedMachine(string folder, string line)
{
    const int Year = 365 * 86400;

    Game? game;

    public bool IsOn => game != null;

    /// Those that must be here at the next start.
    public HashSet<string> Deeds { get; private set; } = [];

    /// To a state from before: it may have forgotten what it goes on from.
    public bool HasFallenBack { get; set; }

    public ProgressDifference? Question => Enter() ? CloudSave.Instance!.Difference : null;

    public bool Enter()
    {
        game?.Enter();
        return IsOn;
    }

    /// The device's clock may be wrong by years until the services tell the time.
    public void Start(Random chance)
    {
        game = EarningPlayer.Start(folder, line);
        game.Web.WaitsForAnswers = true;
        ServerTime.Set(ServerTime.RealTime + chance.Next(-2, 3) * Year);
    }

    public void Kill()
    {
        if (!Enter())
            return;
        Deeds = Of(PersistentDataManager.playerData!);
        game!.Dispose();
        game = null;
    }

    public static HashSet<string> Of(PlayerData player) => [.. player.ownedBundleIds.Where(id => id.StartsWith("deed"))];

    /// How often more or less was paid than was done.
    public static int Mispaid(PlayerData player) =>
        player.currency.Find(money => money.pk == $"{CurrencyType.BattleTokens}")!.currencyAmount - player.ownedBundleIds.Count(id => id.StartsWith("deed"));

    /// Tells which deeds the services have, once they do.
    public void Do(string deed, Action<HashSet<string>> safe)
    {
        game!.Enter();
        using (PersistentDataManager.SaveTogether())
        {
            PersistentDataManager.playerData!.ownedBundleIds.Add(deed);
            PersistentDataManager.AdjustCurrency($"{CurrencyType.BattleTokens}", 1);
        }
        var done = Of(PersistentDataManager.playerData!);
        GameSync.SaveGameOnServer(() => safe(done));
    }

    public void Run(float seconds)
    {
        if (Enter())
            game!.Run(seconds);
    }

    /// The disk has spoiled the save, or somebody has put back older files.
    public void Damage(bool isTextOnly)
    {
        Kill();
        HasFallenBack = true;
        if (isTextOnly)
        {
            using var spoiled = new Game(folders: GameFolders.In(folder));
            Prefs.Set(PersistentDataManager.PlayerDataStorageId, "<PlayerData><currency>");
        }
        else if (Directory.Exists(Backup))
        {
            Directory.Delete(folder, recursive: true);
            Copy(Backup, folder);
        }
    }

    string Backup => folder + " before";

    public void BackUp()
    {
        Kill();
        if (Directory.Exists(Backup))
            Directory.Delete(Backup, recursive: true);
        Copy(folder, Backup);
    }

    static void Copy(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}
