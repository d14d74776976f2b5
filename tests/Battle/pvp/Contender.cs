using System.Diagnostics;

namespace Kestrova.Tests;

/// <summary>A player with the shipped data, who goes into matches as the screens do. The screens themselves are empty.</summary>
sealed class Contender : IDisposable
{
    sealed class BareScreen : Q_Panel;

    static Contender()
    {
        Rooms.Open();
        for (var screen = eScreen.Home; screen <= eScreen.WagerRewards; screen++)
            if (PVP_MultiplayerData.GetScreenName(screen) is var name && Q_StateManager.FindTemplate(name) == null)
                _ = new Template(RUDID_PanelManager.TemplateFolder + name, o => o.Add<BareScreen>());
    }

    readonly NewPlayer player = new();
    readonly LocalServices services;
    public readonly PhotonManager Layer;
    public readonly PhotonConnectionHandler Session;

    /// <summary>Whether the player moves the mouse, and so isn't idle.</summary>
    public bool IsAwake = true;

    double now = Time.RealNow;
    bool isSettling;
    Func<bool>? awaitedCondition;

    /// <summary>Whether that which the test waits for holds. The game stands still from that frame on, so that the test acts in the very state that it waited for.</summary>
    public bool IsConditionMet { get; private set; }

    /// <summary><paramref name="clock"/> is that of the player's machine; without one it is the services' own.</summary>
    public Contender(LocalServices services, string name, TimeProvider? clock = null)
    {
        this.services = services;
        player.Game.Web.HasNetwork = () => true;
        player.Game.RealClock = () => now += isSettling ? 0 : Time.FrameDuration;
        OnlineServices.Use(services.Url);
        player.Save.userDisplayName = name;
        player.Save.userCountry = "PL";
        PersistentDataManager.AdjustCurrency($"{CurrencyType.Tickets}", 10);
        PersistentDataManager.AdjustCurrency($"{CurrencyType.Standard}", 10_000);
        new SceneObject("Screens").Add<Q_StateManager>(screens => screens.overrideMainState = false);
        var host = new SceneObject("Matches");
        Layer = host.Add<PhotonManager>(layer => layer.Time = clock ?? services.Clock);
        Session = host.Add<PhotonConnectionHandler>();
        Step();
    }

    public static PVP_MultiplayerData Players => PVP_ChallengesManager.Self.MultiplayerData;
    public static eScreen Shown => PVP_MultiplayerData.GetCurrentScreenType;
    public static int Tickets => PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Tickets}");
    public static int Cash => PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Standard}");

    public static void Open(eScreen screen) => RUDID_PanelManager.GoToState(PVP_MultiplayerData.GetScreenName(screen), $"{screen}");

    public IReadOnlyList<Exception> Errors => player.Game.Errors;

    public void Await(Func<bool>? condition)
    {
        awaitedCondition = condition;
        IsConditionMet = false;
        player.Game.Enter();
    }

    public void Step()
    {
        player.Game.Enter();
        if (IsConditionMet)
            return;

        services.Clock.Move(TimeSpan.FromMilliseconds(1));
        if (IsAwake)
            player.Game.Input.Post(InputEvent.Move(new(player.Game.FrameCount % 2, 0)));

        player.Game.Step();
        IsConditionMet = awaitedCondition?.Invoke() == true;
    }

    /// <summary>Runs a frame of this player's game, then asks it.</summary>
    public T Ask<T>(Func<T> getValue)
    {
        Step();
        return getValue();
    }

    public void Do(Action action)
    {
        Step();
        action();
    }

    public void Click()
    {
        IsAwake = false;
        player.Game.Input.Post(InputEvent.Move(new(1200, 500)));
        player.Game.Input.Post(InputEvent.Press(Key.MouseLeft));
        player.Game.Step();
    }

    /// <summary>
    /// Waits until all messages sent so far have arrived, since a second of the game may last only some milliseconds here. The game's clock stands
    /// still meanwhile.
    /// </summary>
    public void Settle()
    {
        isSettling = true;
        LetAllArrive();
        isSettling = false;
    }

    void LetAllArrive()
    {
        const string Sign = PhotonManager.LastTimestampKey;
        RunUntil(() => !PhotonManager.IsConnecting);
        if (IsConditionMet)
            return;

        if (!PhotonManager.IsUserConnectedToRoom)
        {
            Thread.Sleep(50);
            return;
        }

        var sentTime = Ask(() => PhotonManager.ServerTime);
        Layer.Client.WriteMember(PhotonManager.MyActorNumber, new() { [Sign] = sentTime });
        RunUntil(() => PhotonManager.CurrentPlayerProperties?.Find<int>(Sign) is not { } receivedTime || receivedTime >= sentTime);
    }

    void RunUntil(Func<bool> condition)
    {
        for (var start = Stopwatch.StartNew(); !IsConditionMet && !Ask(condition) && start.Elapsed < TestTimeout.Max;)
            Thread.Sleep(1);
    }

    /// <summary>Drops the connection, as if the network had failed for a moment.</summary>
    public void Lose() => Do(() => PhotonManager.Disconnect(false, false));

    /// <summary>Puts the player's machine to sleep for this long.</summary>
    public void Sleep(float seconds) => now += seconds;

    /// <summary>Ends the game as a power failure does.</summary>
    public void Kill() => player.Kill();

    public void Dispose() => player.Dispose();
}
