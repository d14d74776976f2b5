namespace Kestrova;

/// <summary>
/// The game's screens reach the backend through this class. Replies arrive as its events.
/// Each topic has a file of its own: HV_AsyncMultiplayer.Topic.cs.
/// </summary>
public sealed partial class HV_AsyncMultiplayer : SingletonManager<HV_AsyncMultiplayer>
{
    /// <summary>The program is paused or has lost the focus.</summary>
    bool isInBackground;
    double pausedAt;

    /// <summary>In seconds of real time, also while the game is paused.</summary>
    static double Now => Time.RealMillis / 1000.0;

    /// <summary>Null before the game first goes online.</summary>
    public static HV_AsyncMultiplayer? Instance => Exists ? Get : null;

    /// <summary>True while a player is logged in.</summary>
    public static bool IsInitialized => Instance is { bIsLoggedIn: true, player: not null };

    /// <summary>Starts the connection: fetches the time, then raises OnAsyncSuccessEvent. Also raises it if the time is already known.</summary>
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
            Load();   // the player whom this machine remembers
            GetCurrentTime(null);
        }
        else
            OnAsyncFailedEvent.Raise(-1, "ASYNC_DISABLED", "");
    }

    /// <summary>For developers: adds a button in a corner that shows the server's address.</summary>
    void ShowServer(string info)
    {
        var corner = Owner.OverlayCanvas(order: 200).Column(8, Align.Start).Left(24).Bottom(24);
        var infoText = corner.Text(info, Font.Small).Owner.Hidden();
        corner.Button("Server").Clicked = () => infoText.Active = !infoText.Active;
    }

    /// <summary>Runs with each frame, not with the physics, since the server's clock goes on while the game is paused.</summary>
    protected override void OnFrame()
    {
        if (!HV_ServerLayer.IsEnabled)
            return;

        AdvanceClock();
        CheckNetwork();
    }

    protected override void OnProgramPaused(bool paused) => Pause(paused, isFocus: false);
    protected override void OnFocus(bool focused) => Pause(!focused, isFocus: true);

    void Pause(bool paused, bool isFocus)
    {
        const double MinPauseForSync = 5;
        if (!HV_ServerLayer.IsEnabled || !bIsLoggedIn || paused == isInBackground)
            return;

        isInBackground = paused;
        if (paused)
            pausedAt = Now;
        else if (Now - pausedAt >= MinPauseForSync)
            GetCurrentTime("pause");

        if (!isFocus)
            ShowPresence(!paused);
    }

    /// <summary>Forgets the player's data, but not the login that this machine remembers.</summary>
    protected override void OnDestroyed()
    {
        if (Exists)
            return;   // only a duplicate was destroyed

        ForgetAll();
        HV_ServerLayer.ClearAll();
    }

    /// <summary>Forgets the player, also on this machine.</summary>
    public void Logout()
    {
        ForgetAll();
        Clear();   // the player whom this machine remembers
    }

    /// <summary>Logs the player out and removes this object. The next Init starts again.</summary>
    public static void ClearAll()
    {
        Instance?.Logout();
        Instance?.Owner.DestroyNow();
    }
}
