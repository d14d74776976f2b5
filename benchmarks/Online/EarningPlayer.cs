namespace Kestrova.Benchmarks.Online;

/// <summary>
/// A game without a window whose player earns and buys until the process is killed. It first prints what it has loaded, then each state that is
/// safe. It also ends when its input is closed, which happens with the end of the program that started it.
/// </summary>
public static class EarningPlayer
{
    public const string CommandOption = "--earn";

    /// <summary>Printed while the game asks which progress to keep.</summary>
    public const string QuestionLine = "asks";

    /// <summary>The pack that the player buys again and again, with its price in gold and its cash.</summary>
    const string Pack = "cash_xs";
    const int PackPrice = 10;
    const int PackCash = 750;

    /// <summary>The player's money after a number of actions: earning and buying by turns. Earning also brings a token.</summary>
    public readonly record struct State(int ActionCount, int Cash, int Gold)
    {
        public static State Current => FromPlayer(PersistentDataManager.playerData!);

        public static State FromPlayer(PlayerData player)
        {
            int GetAmount(CurrencyType type) => player.currency.Find(money => money.pk == $"{type}")?.currencyAmount ?? 0;
            var cash = GetAmount(CurrencyType.Standard);
            return new(GetAmount(CurrencyType.BattleTokens) + cash / EarningPlayer.PackCash, cash, GetAmount(CurrencyType.Premium));
        }

        public static State Parse(string line) =>
            line.Split(' ') is [var actionCount, var cash, var gold] ? new(int.Parse(actionCount), int.Parse(cash), int.Parse(gold)) : default;

        public State Next => ActionCount % 2 == 0 ? new(ActionCount + 1, Cash, Gold + PackPrice) : new(ActionCount + 1, Cash + EarningPlayer.PackCash, Gold - PackPrice);

        public override string ToString() => $"{ActionCount} {Cash} {Gold}";
    }

    public static Game CreateGame(string folder, string services)
    {
        var game = new Game(folders: GameFolders.In(folder));
        game.Web.HasNetwork = () => true;
        HVGameVariable.Instance.Init(isAbTesting: false);
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        ProgressChoice.ApplyStoredDecision();
        new GlobalInitializer().Init(new("Root"));
        PlayerEnergyController.Init();
        new SceneObject("Shop").Add<IAPStoreManagerScript>();
        OnlineServices.Use(services);
        return game;
    }

    public static void Act()
    {
        if (State.Current.ActionCount % 2 > 0)
        {
            MessageManagerScript.IAPTransactionEvent(Pack);
            return;
        }

        using (PersistentDataManager.SaveTogether())
        {
            PersistentDataManager.AdjustCurrency("BattleTokens", 1);
            PersistentDataManager.AdjustCurrency("Premium", PackPrice);
        }

        GameSync.SaveGameOnServer();
    }

    public static int Run(string folder, string services)
    {
        new Thread(() =>
        {
            Console.In.ReadToEnd();
            Environment.Exit(0);
        })
        { IsBackground = true }.Start();
        using var game = CreateGame(folder, services);
        while (true)
        {
            Console.WriteLine(State.Current);
            Act();
            for (var frame = 0; frame < 10; frame++)
            {
                game.Step();
                Thread.Sleep(1);
            }

            if (CloudSave.Instance!.Difference != null)
                Console.WriteLine(QuestionLine);
        }
    }
}
