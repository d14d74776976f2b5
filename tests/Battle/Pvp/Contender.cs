namespace Kestrova.Tests;

/// <summary>A player with the shipped data, who goes into matches as the screens do. The screens themselves are empty.</summary>
sealed class Contender : MatchPlayer
{
    sealed class BareScreen : Q_Panel;

    /// <summary>Moves the mouse in each frame, so that the player isn't idle.</summary>
    sealed class RestlessHand : Component
    {
        protected override void OnFrame() => Game.Current.Input.Post(InputEvent.Move(new(Time.FrameCount % 2, 0)));
    }

    static Contender()
    {
        GameAssemblies.RegisterTemplates();
        for (var screen = eScreen.Home; screen <= eScreen.WagerRewards; screen++)
        {
            var name = PVP_MultiplayerData.GetScreenName(screen);
            if (Q_StateManager.FindTemplate(name) == null)
                _ = new Template(RUDID_PanelManager.TemplateFolder + name, o => o.Add<BareScreen>());
        }
    }

    readonly NewPlayer player = new();
    readonly RestlessHand hand;
    public readonly PhotonManager Photon;
    public readonly PhotonConnectionHandler Session;
    double now = Time.RealNow;

    /// <summary><paramref name="clock"/> is that of the player's machine; without one it is the services' own.</summary>
    public Contender(LocalServices services, string name, TimeProvider? clock = null) : base(services)
    {
        Game.Web.HasNetwork = () => true;
        Game.RealClock = () => now += Time.SecondsPerFrame;
        OnlineServices.Use(services.Url);
        player.Save.userDisplayName = name;
        player.Save.userCountry = "PL";
        PersistentDataManager.AdjustCurrency($"{CurrencyType.Tickets}", 10);
        PersistentDataManager.AdjustCurrency($"{CurrencyType.Standard}", 10_000);
        new SceneObject("Screens").Add<Q_StateManager>(screens => screens.overrideMainState = false);
        hand = new SceneObject("Hand").Add<RestlessHand>();
        var host = new SceneObject("Matches");
        Photon = host.Add<PhotonManager>(layer => layer.Time = clock ?? services.Clock);
        Session = host.Add<PhotonConnectionHandler>();
        Step();
    }

    public override Game Game => player.Game;

    public static PVP_MultiplayerData MultiplayerData => PVP_ChallengesManager.Self.MultiplayerData;
    public static eScreen Shown => PVP_MultiplayerData.GetCurrentScreenType;
    public static int Tickets => PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Tickets}");
    public static int Cash => PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Standard}");

    public static void Open(eScreen screen) => RUDID_PanelManager.GoToState(PVP_MultiplayerData.GetScreenName(screen), $"{screen}");

    public IReadOnlyList<Exception> Errors => Game.Errors;

    /// <summary>Whether the player moves the mouse, and so isn't idle.</summary>
    public bool MovesMouse { set => hand.On = value; }

    public void Click()
    {
        MovesMouse = false;
        Game.Input.Post(InputEvent.Move(new(1200, 500)));
        Game.Input.Post(InputEvent.Press(Key.MouseLeft));
        Game.Step();
    }

    /// <summary>Drops the connection, as if the network had failed for a moment.</summary>
    public void DropConnection() => Do(() => PhotonManager.Disconnect(bManually: false, bReconnect: false));

    /// <summary>Puts the player's machine to sleep for this long.</summary>
    public void Sleep(float seconds) => now += seconds;

    /// <summary>Ends the game as a power failure does, and starts it again.</summary>
    public void CrashAndRestart() => player.CrashAndRestart();

    public override void Dispose() => player.Dispose();
}
