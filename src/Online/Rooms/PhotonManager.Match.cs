namespace Kestrova;

/// <summary>What all members see at the same time: countdowns, the start of the match, and the shared screen.</summary>
public sealed partial class PhotonManager
{
    // All of these are in seconds.
    const int ReminderInterval = 3;
    const int ReminderDuration = 10;
    const int StallThreshold = 2;
    const int HeartbeatInterval = 10;

    /// <summary>Seconds that a match waits for members who don't reach the battlefield. They can still join it later.</summary>
    const int MaxWaitTime = 60;

    int cachedServerTimestamp;
    int screenSwitchedTimestamp;

    /// <summary>Seconds from the switch of the screen to the last reminder.</summary>
    int remindedAt;
    int heartbeatAt;
    int waitingSince;

    /// <summary>The screen that <see cref="Remind"/> still repeats; None when there is nothing to repeat.</summary>
    eScreen recentScreenSwitched;

    public ScreenData? CurrentScreen { get; private set; }
    public PhotonCountDownTimer? CountDownTimer { get; private set; }

    /// <summary>In milliseconds on the server's clock.</summary>
    public int MatchStartTime { get; private set; }

    /// <summary>True from the beginning of the countdown; players fly from <see cref="MatchStartTime"/> on.</summary>
    public bool IsMatchStarted { get; private set; }

    public eScreen StartMatchAfterScreen { get; set; } = eScreen.PreFight;
    public int StartMatchCountDownTimeLimitSec { get; set; } = 5;

    /// <summary>The screen that all members of the room should see. This player may still see another one.</summary>
    public static eScreen Screen => Instance?.CurrentScreen?.cs ?? eScreen.None;
    public static int SubScreen => Instance?.CurrentScreen?.ss ?? 0;

    /// <summary>In seconds; negative while the countdown to the start runs.</summary>
    public override float MatchTimeElapsed
    {
        get
        {
            if (!IsMatchStarted)
                return 0;

            var now = Room != null ? ServerTime : cachedServerTimestamp;
            return unchecked(now - MatchStartTime) * 0.001f;
        }
    }

    public void StartCountDownTimer(int countDown, string tag)
    {
        if (!IsMaster)
            return;

        var timer = new PhotonCountDownTimer(ServerTime, countDown, tag);
        var changes = new RoomValues { [PhotonCountDownTimer.Key] = timer.Serialize(), [LastTimestampKey] = ServerTime };
        if (tag == StartMatchTag)
        {
            MatchStartTime = timer.EndTime;
            changes[MatchStartKey] = MatchStartTime;
        }

        Client.WriteRoom(changes);
    }

    public bool ExtendCountDownTimer(int extendCountDown, string tag) =>
        IsMaster && CountDownTimer?.Tag == tag && CountDownTimer.Extend(extendCountDown);

    /// <summary>
    /// Starts the match once all human players see the battlefield, or have been waited for long enough. For a single human player, it is
    /// enough to be loading it.
    /// </summary>
    public void CheckForMatchStart()
    {
        if (!IsMaster || IsMatchStarted || Screen <= StartMatchAfterScreen || !IsUserRoomFull)
            return;

        var isReady = HaveAllPlayersReachedIngame(bIgnoreBots: true, bIgnoreInActivePlayers: true)
            || (IsSinglePlayer && HaveAllPlayersReachedUpTo(StartMatchAfterScreen + 1, bIgnoreBots: true, bIgnoreInActivePlayers: true));
        if (!isReady && !HasWaitedLongEnough)
            return;

        IsMatchStarted = true;
        StartCountDownTimer(StartMatchCountDownTimeLimitSec, StartMatchTag);
    }

    bool HasWaitedLongEnough =>
        unchecked(ServerTime - waitingSince) / 1000 >= MaxWaitTime && GetPlayerData(MyActorNumber) is { triggers.ReachedIngame: true };

    public bool HaveAllPlayersReachedUpTo(eScreen screen, bool bIgnoreBots, bool bIgnoreInActivePlayers) =>
        HaveAllReached(member => member.screen >= screen, bIgnoreBots, bIgnoreInActivePlayers);

    public bool HaveAllPlayersReachedIngame(bool bIgnoreBots, bool bIgnoreInActivePlayers) =>
        HaveAllReached(member => member.triggers is { ReachedIngame: true }, bIgnoreBots, bIgnoreInActivePlayers);

    bool HaveAllReached(Predicate<PhotonPlayerData> hasReached, bool bIgnoreBots, bool bIgnoreInActivePlayers)
    {
        if (!IsUserConnectedToRoom || PlayersData.Count == 0)
            return false;

        if (IsSinglePlayer && bIgnoreBots)
            return GetPlayerData(MyActorNumber) is { } ownData && hasReached(ownData);

        return PlayersData.Values.All(member => IsIgnored(member) || hasReached(member));

        bool IsIgnored(PhotonPlayerData member)
        {
            if (member.IsBot)
                return bIgnoreBots || bIgnoreInActivePlayers;

            return bIgnoreInActivePlayers && !IsPlayerActive(member.an);
        }
    }

    /// <summary>
    /// Switches this client to a screen at once. With <paramref name="forAll"/>, which only the master can use, all members switch when the
    /// server has sent the screen back. <paramref name="isForced"/> leads even to an earlier screen, and always switches this client at once.
    /// </summary>
    public static bool SwitchToScreen(eScreen screen, int subScreen = 0, bool forAll = false, bool isForced = false) =>
        SwitchToScreen(new ScreenData(screen, nextScreen: eScreen.None, subScreen, screenTime: 0, nextScreenTime: 0, forAll, isForced));

    public static bool SwitchToScreen(ScreenData? screen)
    {
        if (screen is not { cs: not eScreen.None } || Instance is not { } manager)
            return false;

        if (manager.IsOffline)
        {
            manager.CurrentScreen ??= new();
            manager.CurrentScreen.Copy(screen);
            OnSwitchToScreen.Raise(manager.CurrentScreen, screen.fd);
            return true;
        }

        var isShown = !screen.sa || screen.fd;   // at once, unless all members switch together
        if (isShown)
            OnSwitchToScreen.Raise(screen, screen.fd);

        return IsMaster ? screen.UpdateData() : isShown;   // the master sends the screen to the room
    }

    public static bool UpdateRoomScreen(ScreenData screen) => IsMaster && screen.UpdateData();

    void ApplyScreen(string? text)
    {
        CurrentScreen ??= new();
        var screen = CurrentScreen;
        if (screen.DeSerialize(text))
        {
            StopRepeatingScreenSwitch();
            if (screen.sa)
            {
                recentScreenSwitched = screen.cs;
                screenSwitchedTimestamp = screen.ts;
                OnSwitchToScreen.Raise(screen, screen.fd);
            }
        }

        if (IsMaster && Screen > CloseRoomAfterScreen)
            CloseTheRoom();
    }

    void StopRepeatingScreenSwitch()
    {
        recentScreenSwitched = eScreen.None;
        screenSwitchedTimestamp = 0;
        remindedAt = 0;
    }

    protected override void OnFrame() => Client.NotifyAlive();

    protected override void OnAfterFrame()
    {
        if (IsOffline)
            GoToNextScreen(forAll: false);
        else if (IsUserConnectedToRoom)
            UpdateMatch();
        else
            return;

        OnFrameEnded.Raise();
    }

    void GoToNextScreen(bool forAll)
    {
        if (CurrentScreen is not { IsDirty: false, HasNextScreenToSwitch: true, TimeLeftForNextScreen_ms: < 1 } screen)
            return;

        screen.IsDirty = true;
        SwitchToScreen(screen.ns, forAll: forAll);
    }

    void UpdateMatch()
    {
        var hasStalled = unchecked(ServerTime - cachedServerTimestamp) / 1000 >= StallThreshold;
        cachedServerTimestamp = ServerTime;
        if (Screen <= StartMatchAfterScreen)
            waitingSince = ServerTime;

        SendHeartbeat();
        CountDownTimer?.Update();
        if (CountDownTimer is { IsTimerRunning: false })
            CountDownTimer = null;

        if (IsMaster)
            GoToNextScreen(forAll: true);

        Remind();
        if (!IsMaster)
            return;

        if (hasStalled)
            CheckForMatchStart();   // the wait for the others may have ended during the stall

        SendBots();
    }

    /// <summary>Tells the server regularly that this member is there, even if they change nothing for a long time.</summary>
    void SendHeartbeat()
    {
        if (unchecked(ServerTime - heartbeatAt) / 1000 < HeartbeatInterval)
            return;

        heartbeatAt = ServerTime;
        Client.WriteMember(MyActorNumber, new() { [LastTimestampKey] = ServerTime });
    }

    /// <summary>Repeats a change of screen that this client hasn't followed.</summary>
    void Remind()
    {
        if (recentScreenSwitched == eScreen.None)
            return;

        var seconds = unchecked(ServerTime - screenSwitchedTimestamp) / 1000;
        if (seconds - remindedAt < ReminderInterval)
            return;

        remindedAt = seconds;
        if (recentScreenSwitched != eScreen.Ingame && CurrentScreen is { } screen
            && PlayersData.Values.Any(member => CanUpdatePlayer(member.an) && member.screen < recentScreenSwitched))
            OnSwitchToScreen.Raise(screen, screen.fd);

        if (seconds >= ReminderDuration)
            StopRepeatingScreenSwitch();
    }
}
