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
    readonly FrailLine line;
    eScreen seen;
    float since, thinksAt;
    int cash;
    bool isCut;

    /// The others know that this pilot flies, or has flown.
    bool hasBegun;

    /// Was in the room when the match ended, and has had a prize.
    bool hasSeenEnd, isPaid;

    /// By a match whose end he doesn't await, and in which room.
    (string Room, int Cash) owed = ("", 0);

    /// What he should own by now.
    (int Tickets, int Cash) books = (Purse, Purse);

    public Game Game { get; }

    /// Of the game, until he looks for the next match.
    public float Rests;

    /// Flies with them only. Without friends, against strangers.
    public Friends? Friends;

    /// Told when he flies for a stake, and in which room.
    public event Action<string>? Staked;

    /// Told when he has been paid, while he still sees the room.
    public event Action<Payday>? Paid;

    /// Told when he was through and left, and has been paid all the same.
    public event Action<string, int>? PaidLater;

    /// Told when the pilot comes home from a whole match without a prize.
    public event Action? Forgotten;

    /// Seconds on the screen that he sees.
    public float Stays => Ask(() => Time.RealNow - since);

    public Pilot(string name, string services, TimeProvider clock, int seed)
    {
        Game = new(seed) { Drawing = { IsSeen = false } };
        Game.Scenes.Sources.Add(MissionScene.Find);
        line = new(services);
        OnlineServices.Use(line.Url);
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
        MessageManagerScript.OnHVACurrencyAdjust.Add(Shop);
        PVP_MultiplayerData.OnMatchRewarded.Add(TakePay);
        AutoPlayer.SitDown();
        Scene.Load("frontend_F");
    }

    /// Only a match that the others play with this pilot costs something.
    void NoteStart()
    {
        if (hasBegun || Players.MyPlayerTriggers?.IsHeard(PVP_PlayerTriggers.eTriggers.MatchStarted) != true)
            return;
        (hasBegun, hasSeenEnd, isPaid, cash) = (true, false, false, Cash);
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
        (owed, isPaid) = (("", 0), true);
        Paid?.Invoke(Payday.Of(number, rank, Cash - cash));
    }

    /// What is wrong with his purse, if he came home now, or if his game ended and began anew.
    public string? Audit() => Ask(() =>
    {
        if (HasSeatAmongFriends)
            books.Tickets--;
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
    public bool IsOnHisWay => Ask(() => Shown != eScreen.Home && PhotonManager.IsUserActive && !isCut);

    /// No key does anything while the battlefield loads.
    public bool CanLeave => Ask(() => !Players.IsEntering);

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
            (owed, isPaid) = (("", 0), true);
        }
    }

    /// It is lost by leaving them.
    bool HasSeatAmongFriends => session is { IsPlayWithFriends: true, FightCostDeducted: true } && !hasBegun;

    public void Step()
    {
        Game.Step();
        NoteStart();
        NoteOwed();
        hasSeenEnd |= hasBegun && PhotonManager.IsUserConnectedToRoom && PhotonManager.Screen >= eScreen.MatchEnd;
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

    /// Nothing arrives any more, and neither side hears a farewell.
    public void Cut()
    {
        isCut = true;
        line.Die();
    }

    /// The game notices it, and may connect again.
    public void Mend()
    {
        isCut = false;
        line.Break();
    }

    public void Leave() => Ask(() =>
    {
        if (HasSeatAmongFriends && PhotonManager.IsUserActive)
            books.Tickets--;
        session.GiveUp();
        return true;
    });

    public bool IsWaiting => !isCut && Ask(() => echo.IsAwaited);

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
            case eScreen.Home when hasBegun:
                if (hasSeenEnd && !isPaid)
                    Forgotten?.Invoke();
                hasBegun = false;
                break;
            case eScreen.Home when after > Rests:
                PVP_ChallengesManager.Self.ClearData();
                Players.ForgetMatchTimes();
                Open(Friends == null || session.SetRoomCode(Friends.Code) ? eScreen.MatchMaking : eScreen.PlayWithFriends);
                break;
            case eScreen.PlayWithFriends when session.RoomCode != "":
                Friends!.Code = session.RoomCode;
                Open(eScreen.MatchMaking);
                break;
            case eScreen.PlayWithFriends when session.InfoText == null:
                session.GetUniqueRoomCode();
                break;
            case eScreen.MatchMaking when !PhotonManager.IsUserConnectedToRoom && !session.IsJoiningRoom:
                _ = session.IsPlayWithFriends ? session.JoinUniqueRoom() : session.JoinOrCreateRoom("", 5, "");
                break;
            case eScreen.MatchMaking when PhotonManager.IsMaster && PhotonManager.UsersConnectedInRoom > 1 && after > Gathers:
                Lead(eScreen.PreFight);
                break;
            case eScreen.PreFight:
                Friends?.Code = "";   // the next match has another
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

    public void Dispose()
    {
        Game.Dispose();
        line.Dispose();
    }
}
