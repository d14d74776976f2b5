namespace Kestrova.Benchmarks.Online;

/// A game without a window whose player earns and buys until somebody kills it. It tells first what it finds, then all that is safe.
/// Its input ends with whoever has started it.
public static class EarningPlayer
{
    public const string Switch = "--earn", Asks = "asks";

    /// What he buys in the shop, again and again, and what that brings.
    const string Pack = "cash_xs";
    const int Price = 10, Cash = 750;

    /// What the player has after so many deeds: he earns, then he buys, and so on. Each time that he earns he gets a token.
    public readonly record struct State(int Deeds, int Cash, int Gold)
    {
        public static State Now => Of(PersistentDataManager.playerData!);

        public static State Of(PlayerData player)
        {
            int Owned(CurrencyType type) => player.currency.Find(money => money.pk == $"{type}")?.currencyAmount ?? 0;
            var cash = Owned(CurrencyType.Standard);
            return new(Owned(CurrencyType.BattleTokens) + cash / EarningPlayer.Cash, cash, Owned(CurrencyType.Premium));
        }

        public static State Parse(string line) => line.Split(' ') is [var deeds, var cash, var gold] ? new(int.Parse(deeds), int.Parse(cash), int.Parse(gold)) : default;

        public State Next => Deeds % 2 == 0 ? new(Deeds + 1, Cash, Gold + Price) : new(Deeds + 1, Cash + EarningPlayer.Cash, Gold - Price);

        public override string ToString() => $"{Deeds} {Cash} {Gold}";
    }

    public static Game Start(string folder, string services)
    {
        var game = new Game(folders: GameFolders.In(folder));
        game.Web.HasNetwork = () => true;
        HVGameVariable.Instance.Init(false);
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        ProgressChoice.Finish();
        new GlobalInitializer().Init(new("Root"));
        PlayerEnergyController.Init();
        new SceneObject("Shop").Add<IAPStoreManagerScript>();
        OnlineServices.Use(services);
        return game;
    }

    public static void Act()
    {
        if (State.Now.Deeds % 2 > 0)
        {
            MessageManagerScript.IAPTransactionEvent(Pack);
            return;
        }
        using (PersistentDataManager.SaveTogether())
        {
            PersistentDataManager.AdjustCurrency("BattleTokens", 1);
            PersistentDataManager.AdjustCurrency("Premium", Price);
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
        using var game = Start(folder, services);
        for (Console.WriteLine(State.Now); ; Console.WriteLine(State.Now))
        {
            Act();
            for (var frame = 0; frame < 10; frame++)
            {
                game.Step();
                Thread.Sleep(1);
            }
            if (CloudSave.Instance!.Difference != null)
                Console.WriteLine(Asks);
        }
    }
}
