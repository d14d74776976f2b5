namespace Kestrova.Benchmarks.Online;

/// Somebody who flies one match after the other, each from the menu to his pay, with the automatic player at the controls.
sealed class Pilot : IDisposable
{
    sealed class BareScreen : Q_Panel;

    const int Purse = 1_000_000;

    /// Seconds: between two thoughts, and until whoever leads goes on with those who are there.
    const float Thinks = .5f, Gathers = 40, Stakes = 25;

    static Pilot()
    {
        for (var screen = eScreen.Home; screen <= eScreen.WagerRewards; screen++)
            if (PVP_MultiplayerData.GetScreenName(screen) is var name && Q_StateManager.FindTemplate(name) == null)
                _ = new Template(RUDID_PanelManager.Templates + name, o => o.Add<BareScreen>());
    }

    readonly PhotonManager layer;
    readonly PhotonConnectionHandler session;
    readonly Echo echo;
    eScreen seen;
    float since, thinksAt;
    int cash;

    /// By a match whose end he doesn't await, and in which room.
    (string Room, int Cash) owed = ("", 0);

    /// What he should own by now.
    (int Tickets, int Cash) books = (Purse, Purse);

    public Game Game { get; }

    /// Of the game, until he looks for the next match.
    public float Rests;

    /// Told when he flies for a stake, and in which room.
    public event Action<string>? Staked;

    /// Told when he has been paid, while he still sees the room.
    public event Action<Payday>? Paid;

    /// Told when he was through and left, and has been paid all the same.
    public event Action<string, int>? PaidLater;

    /// Seconds on the screen that he sees.
    public float Stays => Ask(() => Time.RealNow - since);

    public Pilot(string name, string services, TimeProvider clock, int seed)
    {
        Game = new(seed) { Drawing = { IsSeen = false } };
        Game.Scenes.Sources.Add(MissionScene.Find);
        OnlineServices.Use(services);
        HVGameVariable.Instance.Init(false);   // or a seat would cost nothing
        MissionStart.LoadProgress();
        PersistentDataManager.SkipLessons();
        (PersistentDataManager.playerData!.userDisplayName, PersistentDataManager.playerData.userCountry) = (name, "PL");
        foreach (var currency in new[] { CurrencyType.Tickets, CurrencyType.Standard })
            PersistentDataManager.ClearCurrency($"{currency}", Purse);
        var host = new SceneObject("Matches");
        layer = host.Add<PhotonManager>(it => it.Time = clock);
        session = host.Add<PhotonConnectionHandler>();
        echo = new(layer);
        MessageManagerScript.OnReadyToPlay.Add(Begin);
        MessageManagerScript.OnHVACurrencyAdjust.Add(Shop);
        PVP_MultiplayerData.OnMatchRewarded.Add(TakePay);
        AutoPlayer.SitDown();
        Scene.Load("frontend_F");
    }

    /// Only a match that begins costs something.
    void Begin()
    {
        cash = Cash;
        books.Tickets--;
        if (!Pot.HasWagered(Players.MyActorNumber))
            return;
        books.Cash -= Pot.Price;
        Staked?.Invoke(PhotonManager.CurrentRoomName);
    }

    /// He takes any offer. Only at the table cash is a stake.
    void Shop(string currency, int amount)
    {
        if (currency == $"{CurrencyType.Standard}" && amount < 0 && Shown != eScreen.PreFight)
            books.Cash += amount;
    }

    void TakePay(int number, int rank)
    {
        books.Cash += Cash - cash;
        owed = ("", 0);
        Paid?.Invoke(Payday.Of(number, rank, Cash - cash));
    }

    /// What is wrong with his purse, if he came home now, or if his game ended and began anew.
    public string? Audit() => Ask(() =>
    {
        MatchDeposit.PayBack();
        MatchPrize.PayOwed();
        NoteOwed();
        var owned = (PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Tickets}"), Cash);
        return owned == books ? null : $"owns {owned} in place of {books}";
    });

    static PVP_WageringManager Pot => PVP_ChallengesManager.Self.WageringManager;
    static int Cash => PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Standard}");
    static eScreen Shown => PVP_MultiplayerData.GetCurrentScreenType;
    static PVP_MultiplayerData Players => PVP_ChallengesManager.Self.MultiplayerData;

    public T Ask<T>(Func<T> what)
    {
        Game.Enter();
        return what();
    }

    public bool IsFlying => Ask(() => session.IsMatchRuning && PhotonManager.IsUserActive);
    public bool IsHome => Ask(() => Shown == eScreen.Home);
    public bool IsOnHisWay => Ask(() => Shown != eScreen.Home && PhotonManager.IsUserActive);
    public bool Leads => Ask(() => PhotonManager.IsMaster);

    void NoteOwed()
    {
        var save = PersistentDataManager.playerData!;
        if (save.UnpaidPlace > 0)
            owed = (PhotonManager.CurrentRoomName is { Length: > 0 } room ? room : owed.Room, save.UnpaidShare);
        else if (owed.Room != "")
        {
            books.Cash += owed.Cash;
            PaidLater?.Invoke(owed.Room, owed.Cash);
            owed = ("", 0);
        }
    }

    public void Step()
    {
        Game.Step();
        NoteOwed();
        if (Time.RealNow < thinksAt)
            return;
        thinksAt = Time.RealNow + Thinks;
        if (Shown != seen)
            (seen, since) = (Shown, Time.RealNow);
        Act(Time.RealNow - since);
    }

    /// As if the network had failed for a moment.
    public void Lose() => Ask(() =>
    {
        PhotonManager.Disconnect(false, false);
        return true;
    });

    public void Leave() => Ask(() =>
    {
        session.GiveUp();
        return true;
    });

    public bool IsWaiting => Ask(() => echo.IsAwaited);

    public void Sign() => Ask(() =>
    {
        echo.Call();
        return true;
    });

    static void Open(eScreen screen) => RUDID_PanelManager.GoToState(PVP_MultiplayerData.GetScreenName(screen), $"{screen}");
    static void Lead(eScreen screen) => PhotonManager.SwitchToScreen(new(screen, eScreen.None, 0, 0, 0, sa: true, fd: false));

    /// What a hand does on each screen, so many seconds after it has come.
    void Act(float after)
    {
        switch (Shown)
        {
            case eScreen.None when Q_StateManager.activeScreen?.Name == "HomeScreen_UGUI":
                Open(eScreen.Home);
                break;
            case eScreen.Home when after > Rests:
                PVP_ChallengesManager.Self.ClearData();
                Players.ForgetMatchTimes();
                Open(eScreen.MatchMaking);
                break;
            case eScreen.MatchMaking when !PhotonManager.IsUserConnectedToRoom && !session.IsJoiningRoom:
                session.JoinOrCreateRoom("", 5, "");
                break;
            case eScreen.MatchMaking when PhotonManager.IsMaster && after > Gathers:
                Lead(eScreen.PreFight);
                break;
            case eScreen.PreFight:
                if (Players.MyPlayerDetails?.AddWager() == true)
                    MatchDeposit.Pay(Pot.Currency, Pot.Price);
                Players.MyPlayerTriggers?.SetTrigger(PVP_PlayerTriggers.eTriggers.ReadyToPlay, bUpdateNow: true);
                if (PhotonManager.IsMaster && after > Stakes)
                    Lead(eScreen.Ingame);
                break;
            case eScreen.Result or eScreen.Rewards or eScreen.WagerRewards:
                PhotonManager.Quit();
                Open(eScreen.Home);
                break;
        }
    }

    public override string ToString() => Ask(() => $"{Q_StateManager.activeScreen?.Name} of {PhotonManager.Screen}, {layer.State}, "
        + $"{PlayedMission.GetMissionState()} at {MissionManagerScript.MissionTimeElapsed:F1}, {Q_StateManager.self?.CurrentActivePopup?.Name} {string.Join(' ', Game.Errors)}");

    public void Dispose() => Game.Dispose();
}
