namespace Kestrova;

/// <summary>The screen where a match's players gather, either at random or by a friend's code. The master's game decides when all go on.</summary>
public sealed partial class D_Panel_PVPMatchMakingScreen : PreMatchScreen, IRestartablePanel
{
    public const string Name = "PVPMatchMakingScreen_UGUI";

    /// <summary>Seconds until the next screen opens by itself.</summary>
    const int autoSwitchTime = 35;

    /// <summary>Seconds by which the host can put off the start, each time.</summary>
    const int Extension = 30;

    const int MAX_TIMER_EXTEND_COUNT = 3;

    /// <summary>Seconds until the search for a room begins.</summary>
    const float SearchDelay = 1.8f;

    int TimerExtendCount;

    protected override string CountdownTag => "<MMCT>";

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(PhotonManager.OnPlayerConnected, (player, _, _) =>
        {
            if (!player.IsLocal)
                AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_NewMatch);
        });
    }

    protected override void OnStarted()
    {
        if (PhotonManager.IsUserConnectedToRoom)
        {
            PVP_ChallengesManager.Self.ClearData();
            PhotonManager.Quit();
        }

        MultiplayerData.ForgetMatchTimes();
        Every(1, Tick, first: 0);
        StartTask(Search());
    }

    Steps Search()
    {
        yield return RealSeconds(SearchDelay);
        if (IsPlayWithFriends)
            Session!.JoinUniqueRoom();   // the friends' room, by its code
        else
            Session?.JoinOrCreateRoom("", MaxPlayers, "");
    }

    void Tick()
    {
        Refresh();
        if (nextScreenTime != null)
        {
            if (Time.RealNow >= nextScreenTime)
                GoToPrefightScreen();
        }
        else if (!IsHost)
            return;
        else if (PhotonManager.IsUserRoomFull)
            GoToNextScreen();   // only sets the time for it
        else if (CountDown == null)
            PhotonManager.Instance!.StartCountDownTimer(autoSwitchTime, CountdownTag);
    }

    /// <summary>Ends the waiting: sets the time at which the screen changes. A player who is alone gets a computer player as opponent, except in a room for friends.</summary>
    protected override void GoToNextScreen()
    {
        if (nextScreenTime != null)
            return;

        nextScreenTime = Time.RealNow + minSwitchTime;
        if (!PhotonManager.IsUserConnectedToRoom || PhotonManager.UsersConnectedInRoom > 1)
            return;

        if (IsPlayWithFriends)
            D_Panel_SimpleOk.Open("Label_TimeExpired_Title", "Label_TimeExpired_Body", backKeyAnswers: true);
        else
            PhotonManager.Instance!.AddBot();

        PhotonManager.Instance!.ClosePrivateRoom();   // does nothing in a public room
    }

    /// <summary>Asks for the next screen, and repeats this until it comes, since another member may have become the master.</summary>
    void GoToPrefightScreen()
    {
        if (!IsHost)
            return;

        var isAlone = PhotonManager.UsersConnectedInRoom < 2;
        var mayOthersCome = IsPlayWithFriends ? CountDown != null : !PhotonManager.IsUserRoomFull;
        nextScreenTime = Time.RealNow + minSwitchTime;
        var ownsRequiredGear = PVP_ChallengesManager.Self.m_PVPCurrentFightData is { IsEligible: true };
        if (!ownsRequiredGear)
            Session!.RefundAndGoToHome("NOT_ELIGIBLE", bRefund: true);
        else if (isAlone && mayOthersCome)
            nextScreenTime = null;   // those who had filled the room have left again
        else if (isAlone)
            Session!.RefundAndGoToHome("NO_ONE_JOINED", bRefund: true);
        else
            PhotonManager.SwitchToScreen(eScreen.PreFight, forAll: true);
    }

    void OnTimerExtend()
    {
        if (PhotonManager.Instance!.ExtendCountDownTimer(Extension, CountdownTag))
            TimerExtendCount++;

        Refresh();
    }
}
