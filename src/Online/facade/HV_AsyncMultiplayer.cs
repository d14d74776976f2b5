namespace Kestrova;

/// The game's one way to the backend. It is asked here, and its answers are heard as the events that this class lists.
/// Each topic lives in a file of its own: HV_AsyncMultiplayer.Topic.cs.
public sealed partial class HV_AsyncMultiplayer : SingletonManager<HV_AsyncMultiplayer>
{
    bool isPaused;
    double pausedAt;

    /// In seconds, and also while the game stands still.
    static double Now => Time.RealMillis / 1000.0;

    /// None before the player first asks for others.
    public static HV_AsyncMultiplayer? Instance => Exists ? Get : null;

    /// Somebody is logged in.
    public static bool IsInitialized => Instance is { bIsLoggedIn: true, player: not null };

    /// Asks for the time, or says that it is known. What follows is up to whoever hears that.
    public static void Init()
    {
        if (Instance is not { } running)
            new SceneObject(nameof(HV_AsyncMultiplayer)).Add<HV_AsyncMultiplayer>();
        else if (running.currentTimeInSeconds == 0)
            running.GetCurrentTime(null);
        else
            OnAsyncSuccessEvent.Raise(running.currentTimeInSeconds, null);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Instance == this)
            Owner.KeepAcrossScenes();
    }

    protected override void OnStarted()
    {
        HV_ServerLayer.Init();
        if (HV_ServerLayer.InfoStr is { } info)
            ShowServer(info);
        if (HV_ServerLayer.IsEnabled)
        {
            Load();
            GetCurrentTime(null);
        }
        else
            OnAsyncFailedEvent.Raise(-1, "ASYNC_DISABLED", "");
    }

    /// For developers: a button in a corner tells where the game asks.
    void ShowServer(string info)
    {
        var corner = Owner.Hud(order: 200).Column(8, Align.Start).Left(24).Bottom(24);
        var says = corner.Text(info, Font.Small).Owner.Hidden();
        corner.Button("Server").Clicked = () => says.Active = !says.Active;
    }

    /// In every frame and not with the physics: the server's clock goes on while the game is paused.
    protected override void OnFrame()
    {
        if (!HV_ServerLayer.IsEnabled)
            return;
        AdvanceClock();
        CheckNetwork();
    }

    protected override void OnPaused(bool paused) => Pause(paused, isFocus: false);
    protected override void OnFocus(bool focused) => Pause(!focused, isFocus: true);

    void Pause(bool paused, bool isFocus)
    {
        const double Long = 5;
        if (!HV_ServerLayer.IsEnabled || !bIsLoggedIn || paused == isPaused)
            return;
        isPaused = paused;
        if (paused)
            pausedAt = Now;
        else if (Now - pausedAt >= Long)
            GetCurrentTime("pause");
        if (!isFocus)
            ShowPresence(!paused);
    }

    /// Whoever comes back to this machine is still known.
    protected override void OnDestroyed()
    {
        if (Exists)
            return;   // this was a second one
        ForgetAll();
        HV_ServerLayer.ClearAll();
    }

    /// The player is gone, and this machine no longer knows him.
    public void Logout()
    {
        ForgetAll();
        Clear();
    }

    /// Ends all this. The next Init begins anew.
    public static void ClearAll()
    {
        Instance?.Logout();
        Instance?.Owner.DestroyNow();
    }
}
