namespace Kestrova.Tests;

/// <summary>A game with a data folder of its own. Its progress is loaded, but it has no screens.</summary>
sealed class HeadlessGame : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    readonly LocalServices services;
    Game game = null!;

    public HeadlessGame(LocalServices services)
    {
        this.services = services;
        Start();
    }

    /// <summary>Starts with a copy of the other machine's data folder.</summary>
    public HeadlessGame(HeadlessGame original)
    {
        services = original.services;
        TestFolder.Copy(original.folder.FullName, folder.FullName);
        Start();
    }

    public void Restart()
    {
        game.Dispose();
        Start();
    }

    void Start()
    {
        game = new(folders: GameFolders.In(folder.FullName));
        game.Web.FramesWaitForReplies = true;
        HVGameVariable.Instance.Init(isAbTesting: false);
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        new GlobalInitializer().Init(new("Root"));
        OnlineServices.Use(services.Url);
    }

    public IReadOnlyList<Exception> Errors => game.Errors;

    /// <summary>Makes this the current game, to which all static members belong.</summary>
    public void MakeCurrent() => game.MakeCurrent();

    /// <summary>Adds cash as a flight does, and saves.</summary>
    public void AddCashAndSave(int cash)
    {
        game.MakeCurrent();
        PersistentDataManager.AdjustCurrency("Standard", cash);
        Save();
    }

    public void Save()
    {
        game.MakeCurrent();
        PersistentDataManager.SavePlayerData();
        GameSync.SaveGameOnServer();
    }

    public int Cash
    {
        get
        {
            game.MakeCurrent();
            return PersistentDataManager.GetCurrencyOwned("Standard");
        }
    }

    public string PlayerId
    {
        get
        {
            game.MakeCurrent();
            return PersistentDataManager.currentPlayerId;
        }
    }

    /// <summary>The player's cash in the progress that the services keep.</summary>
    public int GetRemoteCash()
    {
        game.MakeCurrent();
        var load = RunUntilAnswered(GameService.Load(Login.Current!));
        var save = SavePackage.Unpack(PlayerId, load.Reply["game_content"].AsString!);
        return PersistentDataManager.DeserializeFromXML<PlayerData>(save!).currency.Find(money => money.pk == "Standard")!.currencyAmount;
    }

    public ServiceCall RunUntilAnswered(ServiceCall call)
    {
        RunUntil(() => call.HasEnded);
        return call;
    }

    /// <summary>Makes a call, and runs the game until it is answered. Returns the answer.</summary>
    public T WaitForAnswer<T>(Action<Action<T>> ask) where T : class
    {
        T? result = null;
        game.MakeCurrent();
        ask(answer => result = answer);
        RunUntil(() => result != null);
        return result!;
    }

    /// <summary>Makes a call, and runs the game until it calls back.</summary>
    public void WaitForCallback(Action<Action> ask) => WaitForAnswer<object>(done => ask(() => done("done")));

    public void RunUntil(Func<bool> condition)
    {
        game.MakeCurrent();
        Assert.True(game.RunUntil(condition, 90));
    }

    public void Run(float seconds)
    {
        game.MakeCurrent();
        game.Run(seconds);
    }

    public void Dispose()
    {
        game.Dispose();
        folder.Delete(recursive: true);
    }
}
