using System.Collections.Immutable;
using static Kestrova.PVP_PlayerTriggers;

namespace Kestrova;

/// <summary>Watches the connection, and everybody's part in the match.</summary>
public sealed partial class PhotonConnectionHandler
{
    const float CheckInterval = 2;
    const float IdleTimeThreshold = 60;
    const float ExpiryCheckDelay = 1;
    const float SleepThreshold = 1;

    static readonly ImmutableArray<Key> keys = [.. Enum.GetValues<Key>()];

    float lastCheckTime;
    float lastActivityTime;
    bool lastKnownOnline;

    static bool IsShotDown => PlayerRudidControllerScript.Instance is { RudidHealth: <= 0 };

    /// <summary>True while the player decides whether to revive the drone.</summary>
    static bool IsReviveOffered => HealthScript.rudidDead;

    bool IsFlying => IsIngameLoaded && IsMatchStarted;

    /// <summary>Whether the match's time is over by the clock that all players share, which needs the connection.</summary>
    static bool IsTimeOver => MissionManagerScript.MissionTimeElapsed >= PVP_ChallengesManager.Self.MissionDuration;

    /// <summary>True from the end of the countdown until the match's time is over, even if this player's flight ends earlier.</summary>
    public bool IsMatchRuning => PhotonManager.IsInitialized && PersistentDataManager.gameMode == GameMode.PVPMode && IsFlying
        && !MissionManagerScript.IsPVPTimeExpired && !IsTimeOver;

    public bool IsMissionExpired => PhotonManager.IsInitialized && PersistentDataManager.gameMode == GameMode.PVPMode && IsFlying
        && (MissionManagerScript.IsPVPTimeExpired || (PhotonManager.IsUserConnectedToRoom && IsTimeOver));

    public bool IsRudidDead => IsFlying && (IsReviveOffered || IsShotDown);

    /// <summary>True when the match is over for this player: all done, no time left, or shot down for good.</summary>
    bool IsMatchOverForPlayer => (IsFlying && MultiplayerData.IsMyTargetAchieved) || IsMissionExpired || (IsShotDown && !IsReviveOffered);

    /// <summary>True while the player uses the keys or the mouse.</summary>
    static bool HasInput => Pointer.Move != default || Pointer.Wheel != 0 || keys.Any(Keys.IsHeld);

    protected override void OnAfterFrame()
    {
        if (Instance != this || !PhotonManager.IsInitialized)
            return;

        if (HasInput)
            lastActivityTime = Time.RealNow;
        else if (Time.RealDelta > SleepThreshold)
            lastActivityTime += Time.RealDelta;   // a closed laptop isn't an idle player

        SpendDepositAfterStart();
        if (Time.RealNow - lastCheckTime <= CheckInterval)
            return;

        lastCheckTime = Time.RealNow;
        CheckConnection();
        if (PhotonManager.IsUserConnectedToRoom)
            CheckStart();
        else
            CheckReturn();

        RetryPictures();
        if (Q_StateManager.self is { IsPopupActive: true })
            lastActivityTime = Time.RealNow;

        if (IsMatchRuning && PhotonManager.IsUserConnectedToRoom)
            CheckMembers();
    }

    /// <summary>Tells the player when the network is lost or back. An attempt to connect does so by itself.</summary>
    void CheckConnection()
    {
        if (IsOnline == lastKnownOnline)
            return;

        lastKnownOnline = IsOnline;
        if (PhotonManager.IsOfflineMode || ShownScreen == eScreen.None || PhotonManager.IsConnecting || IsAttemptRunning || !IsFullyConnected)
            return;

        if (lastKnownOnline)
            Hide();
        else
            ShowPleaseWait(Connecting);
    }

    /// <summary>Brings back a player who is on the battlefield without a room, even if they were lost on the way there; else ends their match.</summary>
    void CheckReturn()
    {
        var isLost = IsIngameLoaded && !IsAttemptRunning && !PhotonManager.IsConnecting && !PhotonManager.IsOfflineMode
            && ShownScreen is >= eScreen.Ingame and <= eScreen.MatchStart && MultiplayerData.currentScreen < eScreen.MatchEnd;   // not sent to the end yet
        if (!isLost)
            return;

        var isReturning = ReJoinRoom();
        if (!isReturning)
            LoseMatch(roomStillExists: true);
    }

    /// <summary>Removes members who are gone, and lets an idle player leave: nobody waits for them.</summary>
    void CheckMembers()
    {
        if (PhotonManager.IsMaster)
        {
            var silentMembers = PhotonManager.Instance!.PlayersData.Keys.Where(PhotonManager.ConsiderHasLeft).ToList();
            foreach (var actorNumber in silentMembers)
                if (MultiplayerData.Find(actorNumber) is { } player && !player.Triggers.IsTriggerSet(eTriggers.PreviewResult))
                    PhotonManager.Instance.Kick(actorNumber);
        }

        if (Time.RealNow - lastActivityTime <= IdleTimeThreshold)
            return;

        lastActivityTime = Time.RealNow;
        if (MultiplayerData.MyPlayerTriggers is not { } triggers || triggers.IsTriggerSet(eTriggers.PreviewResult))
            return;

        earlyEndMessage = ("Match_Idle_Title", "Match_Idle_Body");
        PhotonManager.Instance!.Leave();
    }

    protected override void OnProgramPaused(bool paused)
    {
        if (paused || !PhotonManager.IsInitialized)
            return;

        if (!PhotonManager.IsUserActive && !PhotonManager.IsConnecting && !PhotonManager.Instance!.DisconnectedManually)
            ReJoinRoom();

        if (PhotonManager.IsUserConnectedToRoom)
            After(ExpiryCheckDelay, CheckForMissionExpiry);
    }

    void CheckForMissionExpiry()
    {
        if (PhotonManager.IsUserConnectedToRoom && IsMissionExpired && ShownScreen >= eScreen.Ingame)
            EndOrPreview();
    }

    /// <summary>Shows this player's result while the others still fly or look at theirs. Else the match is over for this player as well.</summary>
    void EndOrPreview()
    {
        if (ShownScreen < eScreen.ResultPreview && ScreenForAll is >= eScreen.Ingame and <= eScreen.ResultPreview)
            PreviewResult();
        else if (ShownScreen <= eScreen.ResultPreview)
            SwitchTo(eScreen.MatchEnd);
    }

    /// <summary>Runs after a pause: a player whose drone is lost may have a result to see.</summary>
    void UnPauseGameEvent()
    {
        if (PhotonManager.IsInitialized && IsRudidDead)
            After(ExpiryCheckDelay, CheckUnPauseConditions);
    }

    /// <summary>Shows the result if the match has ended for this player during the pause.</summary>
    void CheckUnPauseConditions()
    {
        if (!PhotonManager.IsInitialized || !IsFlying || ShownScreen < eScreen.Ingame)
            return;

        if (!PhotonManager.IsUserConnectedToRoom)
        {
            if (ShownScreen <= eScreen.MatchStart && IsRudidDead)
                PreviewResult();
        }
        else if (IsMissionExpired)
            EndOrPreview();
        else if (IsRudidDead && ShownScreen < eScreen.ResultPreview && ScreenForAll is >= eScreen.Ingame and <= eScreen.ResultPreview)
            PreviewResult();
    }
}
