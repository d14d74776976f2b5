using System.Diagnostics;

namespace Kestrova.Benchmarks.Online;

/// <summary>A player who flies one match after the other, from the menu to the prize. The automatic player flies the missions.</summary>
class Pilot : IDisposable
{
    sealed class BareScreen : Q_Panel;

    const int StartingCurrency = 1_000_000;

    /// <summary>Seconds between two actions.</summary>
    const float ActionInterval = 0.5f;

    /// <summary>Seconds for which a master waits for more players.</summary>
    const float MaxGatheringTime = 40;

    /// <summary>Seconds for which a master waits for stakes.</summary>
    const float MaxStakingTime = 25;

    /// <summary>How long to wait for messages that may have been lost.</summary>
    static readonly TimeSpan messageTimeout = TimeSpan.FromSeconds(0.2);

    static Pilot()
    {
        for (var screen = eScreen.Home; screen <= eScreen.WagerRewards; screen++)
        {
            var name = PVP_MultiplayerData.GetScreenName(screen);
            if (Q_StateManager.FindTemplate(name) == null)
                _ = new Template(RUDID_PanelManager.TemplateFolder + name, o => o.Add<BareScreen>());
        }
    }

    readonly PhotonManager photonManager;
    readonly PhotonConnectionHandler session;
    readonly RoomSync roomSync;
    readonly CuttableProxy proxy;
    eScreen lastScreen;
    float screenShownAt;
    float nextActionTime;
    int cashBefore;
    bool isCut;

    /// <summary>The match has begun for this pilot, and the other players know it.</summary>
    protected bool hasBegun;

    /// <summary>The pilot was in the room when the match ended.</summary>
    bool hasSeenEnd;

    /// <summary>The pilot has got their prize.</summary>
    protected bool isPaid;

    /// <summary>The prize of a match that the pilot has left before its end, and its room.</summary>
    (string Room, int Cash) owedPrize = ("", 0);

    /// <summary>What the pilot should own now.</summary>
    (int Tickets, int Cash) expectedBalance = (StartingCurrency, StartingCurrency);

    public Game Game { get; }

    /// <summary>Seconds until the pilot looks for the next match.</summary>
    public float PauseBeforeMatch;

    /// <summary>The room where the pilot meets friends; null means strangers.</summary>
    public SharedRoom? FriendsRoom;

    /// <summary>Raised with the room when the pilot has paid a stake.</summary>
    public event Action<string>? Staked;

    /// <summary>Raised when the pilot is paid, while still in the room.</summary>
    public event Action<PilotResult>? Paid;

    /// <summary>Raised with room and prize when the pilot is paid after leaving before the end.</summary>
    public event Action<string, int>? PaidLater;

    /// <summary>Raised when the pilot comes home from a whole match without a prize.</summary>
    public event Action? CameHomeUnpaid;

    /// <summary>Seconds since the current screen came.</summary>
    public float SecondsOnScreen => RunInGame(() => Time.RealNow - screenShownAt);

    public Pilot(string name, string services, TimeProvider clock, int seed)
    {
        Game = new(seed) { Drawing = { IsRenderingEnabled = false } };
        Game.Scenes.Sources.Add(MissionScene.Find);
        proxy = new(services);
        OnlineServices.Use(proxy.Url);
        HVGameVariable.Instance.Init(isAbTesting: false);   // without it, matches would cost nothing
        MissionStart.LoadProgress();
        PersistentDataManager.SkipLessons();
        PersistentDataManager.playerData!.userDisplayName = name;
        PersistentDataManager.playerData.userCountry = "PL";
        foreach (var currency in new[] { CurrencyType.Tickets, CurrencyType.Standard })
            PersistentDataManager.ClearCurrency($"{currency}", StartingCurrency);   // sets the balance

        var host = new SceneObject("Matches");
        photonManager = host.Add<PhotonManager>(manager => manager.Time = clock);
        session = host.Add<PhotonConnectionHandler>();
        roomSync = new(photonManager);
        MessageManagerScript.OnHVACurrencyAdjust.Add(NotePurchase);
        PVP_MultiplayerData.OnMatchRewarded.Add(HandlePrize);
        AutoPlayer.AddToGame();
        Scene.Load("frontend_F");
    }

    /// <summary>Notes the costs of a match, which are due only when it begins.</summary>
    void NoteStart()
    {
        if (hasBegun || MultiplayerData.MyPlayerTriggers?.IsKnownToRoom(PVP_PlayerTriggers.eTriggers.MatchStarted) != true)
            return;

        hasBegun = true;
        hasSeenEnd = false;
        isPaid = false;
        cashBefore = Cash;
        expectedBalance.Tickets--;
        if (!Pot.HasWagered(MultiplayerData.MyActorNumber))
            return;

        expectedBalance.Cash -= Pot.Price;
        Staked?.Invoke(PhotonManager.CurrentRoomName);
    }

    /// <summary>Notes a purchase from an offer. On the screen before a match, cash is spent only as a stake.</summary>
    void NotePurchase(string currency, int amount)
    {
        if (currency == $"{CurrencyType.Standard}" && amount < 0 && ShownScreen != eScreen.PreFight)
            expectedBalance.Cash += amount;
    }

    void HandlePrize(int playerNumber, int rank)
    {
        expectedBalance.Cash += Cash - cashBefore;
        owedPrize = ("", 0);
        isPaid = true;
        Paid?.Invoke(PilotResult.FromCurrentGame(playerNumber, rank, Cash - cashBefore));
    }

    /// <summary>Pays what a return home or a restart would pay, then returns what is wrong with the pilot's money. Null if nothing is.</summary>
    public string? Audit() => RunInGame(() =>
    {
        if (HasSeatAmongFriends)
            expectedBalance.Tickets--;

        MatchDeposit.PayBack();
        MatchPrize.PayOutstandingPrize();
        NoteOwedPrize();
        var owned = (PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Tickets}"), Cash);
        return owned == expectedBalance ? null : $"owns {owned} in place of {expectedBalance}";
    });

    static PVP_WageringManager Pot => PVP_ChallengesManager.Self.WageringManager;
    static int Cash => PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Standard}");
    protected static eScreen ShownScreen => PVP_MultiplayerData.GetCurrentScreenType;
    static PVP_MultiplayerData MultiplayerData => PVP_ChallengesManager.Self.MultiplayerData;

    T RunInGame<T>(Func<T> action)
    {
        Game.MakeCurrent();
        return action();
    }

    void RunInGame(Action action)
    {
        Game.MakeCurrent();
        action();
    }

    public bool IsFlying => RunInGame(() => session.IsMatchRuning && PhotonManager.IsUserActive);
    public bool IsHome => RunInGame(() => ShownScreen == eScreen.Home);

    /// <summary>True from the search for a match until the pilot is home again, while connected.</summary>
    public bool IsPlayingOnline => RunInGame(() => ShownScreen != eScreen.Home && PhotonManager.IsUserActive && !isCut);

    /// <summary>False while the battlefield loads, since no key works then.</summary>
    public bool CanLeave => RunInGame(() => !MultiplayerData.IsLoadingBattlefield);

    public bool IsMaster => RunInGame(() => PhotonManager.IsMaster);

    void NoteOwedPrize()
    {
        var save = PersistentDataManager.playerData!;
        if (save.UnpaidPlace > 0)   // the rank whose prize is owed
            owedPrize = (PhotonManager.CurrentRoomName is { Length: > 0 } room ? room : owedPrize.Room, Cash: save.UnpaidShare);
        else if (owedPrize.Room != "")
        {
            expectedBalance.Cash += owedPrize.Cash;
            PaidLater?.Invoke(owedPrize.Room, owedPrize.Cash);
            owedPrize = ("", 0);
            isPaid = true;
        }
    }

    /// <summary>True if the pilot has paid for a seat among friends, which they lose by leaving.</summary>
    bool HasSeatAmongFriends => session is { IsPlayWithFriends: true, FightCostDeducted: true } && !hasBegun;

    /// <summary>
    /// Runs a frame of several pilots. With <paramref name="writesMarks"/>, each then writes a mark into their room. While marks aren't back, waits a moment for messages to
    /// arrive, since the games run faster than real time.
    /// </summary>
    public static void Step(List<Pilot> pilots, bool writesMarks)
    {
        pilots.ForEach(pilot => pilot.Step());
        if (writesMarks)
            pilots.ForEach(pilot => pilot.WriteMark());

        var waiting = pilots.FindAll(pilot => pilot.IsWaiting);
        var clock = Stopwatch.StartNew();
        while (clock.Elapsed < messageTimeout && !waiting.TrueForAll(pilot => pilot.Game.HasPendingWork))
            Thread.Sleep(0);
    }

    public void Step()
    {
        Game.Step();
        NoteStart();
        NoteOwedPrize();
        hasSeenEnd |= hasBegun && PhotonManager.IsUserConnectedToRoom && PhotonManager.Screen >= eScreen.MatchEnd;
        if (Time.RealNow < nextActionTime)
            return;

        nextActionTime = Time.RealNow + ActionInterval;
        if (ShownScreen != lastScreen)
        {
            lastScreen = ShownScreen;
            screenShownAt = Time.RealNow;
        }

        Act(Time.RealNow - screenShownAt);
    }

    /// <summary>Loses the connection for a moment.</summary>
    public void LoseConnection() => RunInGame(() => PhotonManager.Disconnect(bManually: false, bReconnect: false));

    /// <summary>Cuts the connection silently: nothing arrives any more, and neither side is told.</summary>
    public void Cut()
    {
        isCut = true;
        proxy.Cut();
    }

    /// <summary>Lets the game notice the cut, so that it can connect again.</summary>
    public void Mend()
    {
        isCut = false;
        proxy.CloseGameConnections();
    }

    public void Leave() => RunInGame(() =>
    {
        if (HasSeatAmongFriends && PhotonManager.IsUserActive)
            expectedBalance.Tickets--;

        session.GiveUp();
    });

    public bool IsWaiting => !isCut && RunInGame(() => roomSync.IsWaiting);

    public void WriteMark() => RunInGame(roomSync.WriteMark);

    protected static void Open(eScreen screen) => RUDID_PanelManager.GoToState(PVP_MultiplayerData.GetScreenName(screen), $"{screen}");
    static void SwitchAllTo(eScreen screen) => PhotonManager.SwitchToScreen(screen, forAll: true);

    /// <summary>Does what a player would do on the current screen, <paramref name="secondsOnScreen"/> seconds since it came.</summary>
    protected virtual void Act(float secondsOnScreen)
    {
        switch (ShownScreen)
        {
            case eScreen.None when Q_StateManager.activeScreen?.Name == "HomeScreen_UGUI":
                Open(eScreen.Home);   // the lobby of matches
                break;
            case eScreen.Home when hasBegun:
                if (hasSeenEnd && !isPaid)
                    CameHomeUnpaid?.Invoke();

                hasBegun = false;
                break;
            case eScreen.Home when secondsOnScreen > PauseBeforeMatch:
                PVP_ChallengesManager.Self.ClearData();
                MultiplayerData.ForgetMatchTimes();
                Open(FriendsRoom == null || session.SetRoomCode(FriendsRoom.Code) ? eScreen.MatchMaking : eScreen.PlayWithFriends);
                break;
            case eScreen.PlayWithFriends when session.RoomCode != "":
                FriendsRoom!.Code = session.RoomCode;
                Open(eScreen.MatchMaking);
                break;
            case eScreen.PlayWithFriends when session.InfoText == null:   // nothing is awaited
                session.GetUniqueRoomCode();
                break;
            case eScreen.MatchMaking when !PhotonManager.IsUserConnectedToRoom && !session.IsJoiningRoom:
                if (session.IsPlayWithFriends)
                    session.JoinUniqueRoom();
                else
                    session.JoinOrCreateRoom(roomName: "", maxPlayers: 5, region: "");

                break;
            case eScreen.MatchMaking when PhotonManager.IsMaster && PhotonManager.UsersConnectedInRoom > 1 && secondsOnScreen > MaxGatheringTime:
                SwitchAllTo(eScreen.PreFight);
                break;
            case eScreen.PreFight:
                FriendsRoom?.Code = "";   // the next match has another code
                if (MultiplayerData.MyPlayerDetails?.AddWager() == true)
                    MatchDeposit.Pay(Pot.Currency, Pot.Price);

                MultiplayerData.MyPlayerTriggers?.SetTrigger(PVP_PlayerTriggers.eTriggers.ReadyToPlay, bUpdateNow: true);
                if (PhotonManager.IsMaster && secondsOnScreen > MaxStakingTime)
                    SwitchAllTo(eScreen.Ingame);

                break;
            case eScreen.Result or eScreen.Rewards or eScreen.WagerRewards:
                PhotonManager.Quit();
                Open(eScreen.Home);
                break;
        }
    }

    public override string ToString() => RunInGame(() => $"{Q_StateManager.activeScreen?.Name} of {PhotonManager.Screen}, {photonManager.State}, "
        + $"{PlayedMission.GetMissionState()} at {MissionManagerScript.MissionTimeElapsed:F1}, {Q_StateManager.self?.CurrentActivePopup?.Name} {string.Join(' ', Game.Errors)}");

    public void Dispose()
    {
        Game.Dispose();
        proxy.Dispose();
    }
}
