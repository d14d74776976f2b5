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

    float lookedAt;
    float touchedAt;
    bool wasOnline;

    static bool IsShotDown => PlayerRudidControllerScript.Instance is { RudidHealth: <= 0 };

    bool IsFlying => IsIngameLoaded && IsMatchStarted;

    static bool IsTimeOver => MissionManagerScript.MissionTimeElapsed >= PVP_ChallengesManager.Self.MissionDuration;

    public bool IsMatchRuning => PhotonManager.IsInitialized && PersistentDataManager.gameMode == GameMode.PVPMode && IsFlying
        && !MissionManagerScript.IsPVPTimeExpired && !IsTimeOver;

    public bool IsMissionExpired => PhotonManager.IsInitialized && PersistentDataManager.gameMode == GameMode.PVPMode && IsFlying
        && (MissionManagerScript.IsPVPTimeExpired || (PhotonManager.IsUserConnectedToRoom && IsTimeOver));

    public bool IsRudidDead => IsFlying && (HealthScript.rudidDead || IsShotDown);

    /// <summary>True when the match is over for this player: all done, no time left, or shot down for good.</summary>
    bool HasEnded => (IsFlying && Players.IsMyTargetAchieved) || IsMissionExpired || (IsShotDown && !HealthScript.rudidDead);

    /// <summary>True while the player uses the keys or the mouse.</summary>
    static bool HasInput => Pointer.Move != default || Pointer.Wheel != 0 || keys.Any(Keys.IsHeld);

    protected override void OnAfterFrame()
    {
        if (Instance != this || !PhotonManager.IsInitialized)
            return;

        if (HasInput)
            touchedAt = Time.RealNow;
        else if (Time.RealDelta > SleepThreshold)
            touchedAt += Time.RealDelta;   // a closed laptop isn't an idle player

        SeeToCost();
        if (Time.RealNow - lookedAt <= CheckInterval)
            return;

        lookedAt = Time.RealNow;
        SeeToConnection();
        if (PhotonManager.IsUserConnectedToRoom)
            SeeToStart();
        else
            SeeToReturn();

        SeeToPictures();
        if (Q_StateManager.self is { IsPopupActive: true })
            touchedAt = Time.RealNow;

        if (IsMatchRuning && PhotonManager.IsUserConnectedToRoom)
            SeeToMembers();
    }

    /// <summary>Tells the player when the network is lost or back. An attempt to connect does so by itself.</summary>
    void SeeToConnection()
    {
        if (IsOnline == wasOnline)
            return;

        wasOnline = IsOnline;
        if (PhotonManager.IsOfflineMode || Shown == eScreen.None || PhotonManager.IsConnecting || IsUnderWay || !IsBackWhereHeWas)
            return;

        if (wasOnline)
            Hide(false);
        else
            ShowPleaseWait(Connecting);
    }

    /// <summary>Brings back a player who is on the battlefield without a room, even if they were lost on the way there; else ends their match.</summary>
    void SeeToReturn()
    {
        if (IsIngameLoaded && !IsUnderWay && !PhotonManager.IsConnecting && !PhotonManager.IsOfflineMode
            && Shown is >= eScreen.Ingame and <= eScreen.MatchStart && Players.currentScreen < eScreen.MatchEnd && !ReJoinRoom())
            LoseMatch(isRoomKnown: true);
    }

    /// <summary>Removes members who are gone, and lets an idle player leave: nobody waits for them.</summary>
    void SeeToMembers()
    {
        if (PhotonManager.IsMaster)
            foreach (var an in PhotonManager.Instance!.PlayersData.Keys.Where(PhotonManager.ConsiderHasLeft).ToList())
                if (Players.Find(an) is { } player && !player.Triggers.IsTriggerSet(eTriggers.PreviewResult))
                    PhotonManager.Instance.Kick(an);

        if (Time.RealNow - touchedAt <= IdleTimeThreshold)
            return;

        touchedAt = Time.RealNow;
        if (Players.MyPlayerTriggers is not { } triggers || triggers.IsTriggerSet(eTriggers.PreviewResult))
            return;

        loss = ("Match_Idle_Title", "Match_Idle_Body");
        PhotonManager.Instance!.Leave();
    }

    protected override void OnPaused(bool paused)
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
        if (PhotonManager.IsUserConnectedToRoom && IsMissionExpired && Shown >= eScreen.Ingame)
            EndOrPreview();
    }

    /// <summary>Shows this player's result while the others still fly or look at theirs. Else the match is over for this player as well.</summary>
    void EndOrPreview()
    {
        if (Shown < eScreen.ResultPreview && SharedScreen is >= eScreen.Ingame and <= eScreen.ResultPreview)
            PreviewResult();
        else if (Shown <= eScreen.ResultPreview)
            SwitchTo(eScreen.MatchEnd);
    }

    void UnPauseGameEvent()
    {
        if (PhotonManager.IsInitialized && IsRudidDead)
            After(ExpiryCheckDelay, CheckUnPauseConditions);
    }

    void CheckUnPauseConditions()
    {
        if (!PhotonManager.IsInitialized || !IsFlying || Shown < eScreen.Ingame)
            return;

        if (!PhotonManager.IsUserConnectedToRoom)
        {
            if (Shown <= eScreen.MatchStart && IsRudidDead)
                PreviewResult();
        }
        else if (IsMissionExpired)
            EndOrPreview();
        else if (IsRudidDead && Shown < eScreen.ResultPreview && SharedScreen is >= eScreen.Ingame and <= eScreen.ResultPreview)
            PreviewResult();
    }
}
