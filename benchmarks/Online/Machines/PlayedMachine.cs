namespace Kestrova.Benchmarks.Online;

/// <summary>
/// One of a player's machines. Each action leaves its name in the progress, and pays a token. Asking a machine for its state makes its game the
/// current one.
/// </summary>
sealed partial class PlayedMachine(string folder, string servicesUrl)
{
    /// <summary>An action is named with this prefix and a number.</summary>
    public const string ActionPrefix = "action";

    const int Year = 365 * 86400;

    Game? game;

    public bool IsOn => game != null;

    /// <summary>The actions that must still be here at the next start.</summary>
    public HashSet<string> Actions { get; private set; } = [];

    /// <summary>True after the save was damaged or older files were restored: this machine may then not know the progress on the services.</summary>
    public bool MayBeOutdated { get; set; }

    public ProgressDifference? UndecidedDifference => MakeCurrent() ? CloudSave.Instance!.Difference : null;

    /// <summary>Makes this machine's game the current one. False while the machine is off.</summary>
    public bool MakeCurrent()
    {
        game?.MakeCurrent();
        return IsOn;
    }

    /// <summary>Starts the game. The device's clock may be wrong by years until the services tell the time.</summary>
    public void Start(Random random)
    {
        game = EarningPlayer.CreateGame(folder, servicesUrl);
        game.Web.FramesWaitForReplies = true;
        ServerTime.Set(ServerTime.RealTime + random.Next(-2, 3) * Year);
    }

    public void Kill()
    {
        if (!MakeCurrent())
            return;

        Actions = GetActions(PersistentDataManager.playerData!);
        game!.Dispose();
        game = null;
    }

    public static HashSet<string> GetActions(PlayerData player) => [.. player.ownedBundleIds.Where(id => id.StartsWith(ActionPrefix))];

    /// <summary>The difference between the tokens paid and the number of actions.</summary>
    public static int GetTokenDifference(PlayerData player) =>
        player.currency.Find(money => money.pk == $"{CurrencyType.BattleTokens}")!.currencyAmount - player.ownedBundleIds.Count(id => id.StartsWith(ActionPrefix));

    /// <summary>Makes an action. Calls back with the actions that are safe on the services, once they are.</summary>
    public void Do(string action, Action<HashSet<string>> onSaved)
    {
        game!.MakeCurrent();
        using (PersistentDataManager.SaveTogether())
        {
            PersistentDataManager.playerData!.ownedBundleIds.Add(action);
            PersistentDataManager.AdjustCurrency($"{CurrencyType.BattleTokens}", 1);
        }

        var done = GetActions(PersistentDataManager.playerData!);
        GameSync.SaveGameOnServer(() => onSaved(done));
    }

    public void Run(float seconds)
    {
        if (MakeCurrent())
            game!.Run(seconds);
    }

    /// <summary>Damages the save's text, or restores older files.</summary>
    public void Damage(bool isTextOnly)
    {
        Kill();
        MayBeOutdated = true;
        if (isTextOnly)
        {
            using var damagedGame = new Game(folders: GameFolders.In(folder));
            Prefs.Set(PersistentDataManager.PlayerDataStorageId, "<PlayerData><currency>");
        }
        else if (Directory.Exists(BackupFolder))
        {
            Directory.Delete(folder, recursive: true);
            Copy(BackupFolder, folder);
        }
    }

    string BackupFolder => folder + " before";

    public void BackUp()
    {
        Kill();
        if (Directory.Exists(BackupFolder))
            Directory.Delete(BackupFolder, recursive: true);

        Copy(folder, BackupFolder);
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
