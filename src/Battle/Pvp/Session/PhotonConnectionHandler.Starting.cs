using static Kestrova.PVP_PlayerTriggers;

namespace Kestrova;

/// <summary>The match starts for everybody at the same moment: once all see the battlefield, and a countdown has run.</summary>
public sealed partial class PhotonConnectionHandler
{
    const float StartCheckDelay = 0.5f;

    void ListenToMatch()
    {
        Listen(Q_StateManager.OnScreenChange, OnScreenChange);
        Listen(MessageManagerScript.OnIngameReached, OnIngameReached);
        Listen(MessageManagerScript.OnReadyToPlay, OnReadyToPlay);
        Listen(MessageManagerScript.UnPauseGameEventList, UnPauseGameEvent);
        Listen(PhotonManager.OnMasterChanged, _ => CheckStart());
        Listen(PhotonManager.OnRoomDataChanged, (_, _) => CheckStart());
        Listen(PhotonManager.OnCountDownStarted, OnCountDownStarted);
        Listen(PhotonManager.OnCountDownEnded, OnCountDownEnded);
    }

    void OnReadyToPlay()
    {
        lastActivityTime = Time.RealNow;
        IsMatchStarted = true;
        IsIngameLoaded = true;
    }

    void OnIngameReached()
    {
        lastActivityTime = Time.RealNow;
        IsIngameLoaded = true;
        CheckStart();
    }

    void CheckStart()
    {
        if (!IsIngameLoaded || IsMatchStarted)
            return;

        var hasStarted = CheckForPlayerLaggingBehind();
        if (!hasStarted)
            ScheduleStartCheck();
    }

    /// <summary>Checks once in a moment, however often others change the room until then: each check may send something.</summary>
    void ScheduleStartCheck()
    {
        if (!IsPending(CheckForMatchStart))
            After(StartCheckDelay, CheckForMatchStart);
    }

    /// <summary>Tells the room that this player is on the battlefield. The master starts the countdown when all are.</summary>
    void CheckForMatchStart()
    {
        if (!PhotonManager.IsUserConnectedToRoom || IsMatchStarted || !IsIngameLoaded)
            return;

        var manager = PhotonManager.Instance!;
        var shown = ShownScreen;
        var me = manager.GetPlayerData(PhotonManager.MyActorNumber);
        if (ScreenForAll < shown)
            new ScreenData(shown, nextScreen: eScreen.None, subScreen: 0, screenTime: 0, nextScreenTime: 0, forAll: true, isForced: false).UpdateData();
        else
            SendMemberScreen(me, shown, 0);

        if (MultiplayerData.MyPlayerTriggers is { } matchTriggers && me?.triggers is { ReachedIngame: false } roomTriggers)
        {
            roomTriggers.ReachedIngame = true;
            matchTriggers.SetTrigger(eTriggers.ReachedIngame, bUpdateNow: false);
            matchTriggers.SendToServer(bUpdateNow: true);   // also when it was lost on its way before
        }

        manager.CheckForMatchStart();
    }

    /// <summary>Starts play at once if the others have started already. Returns whether it did.</summary>
    bool CheckForPlayerLaggingBehind()
    {
        if (PhotonManager.Instance is not { IsMatchStarted: true, MatchTimeElapsed: >= 0 } manager)
            return false;

        var hasCountdownEnded = manager.CountDownTimer is not { } timer || (timer.Tag == PhotonManager.StartMatchTag && !timer.IsTimerRunning);
        return hasCountdownEnded && FireReadyToPlay();
    }

    /// <summary>Starts play for this player. False before they are on the battlefield, and once play has started.</summary>
    bool FireReadyToPlay()
    {
        if (!PhotonManager.IsUserConnectedToRoom || IsMatchStarted || !IsIngameLoaded)
            return false;

        MultiplayerData.MyPlayerTriggers?.SetTrigger(eTriggers.CountdownStarted, bUpdateNow: true, bUpdateLocally: true);
        MessageManagerScript.ReadyToPlay();
        return true;
    }

    /// <summary>Spends the deposit once the room knows that this player flies: only then do the others play for the stake.</summary>
    void SpendDepositAfterStart()
    {
        if (isStartKnownToRoom || !IsMatchStarted || MultiplayerData.MyPlayerTriggers?.IsKnownToRoom(eTriggers.MatchStarted) != true)
            return;

        isStartKnownToRoom = true;
        MatchDeposit.Spend();
    }

    void OnCountDownStarted(int startTime, int limit, string tag)
    {
        lastActivityTime = Time.RealNow;
        if (PhotonManager.IsUserConnectedToRoom && tag == PhotonManager.StartMatchTag)
            MultiplayerData.MyPlayerTriggers?.SetTrigger(eTriggers.CountdownStarted, bUpdateNow: true);
    }

    void OnCountDownEnded(int startTime, int limit, string tag)
    {
        lastActivityTime = Time.RealNow;
        if (!PhotonManager.IsUserConnectedToRoom)
            return;

        if (tag == PhotonManager.StartMatchTag)
            FireReadyToPlay();
        else if (tag != "")
            ScheduleStartCheck();
    }
}
