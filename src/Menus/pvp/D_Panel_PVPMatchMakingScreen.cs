namespace Kestrova;

/// Where the pilots of a match gather, by chance or by a friend's code. The master's game decides when it goes on.
public sealed partial class D_Panel_PVPMatchMakingScreen : Q_Panel
{
    public const string Name = "PVPMatchMakingScreen_UGUI";

    const string CountDownTag = "<MMCT>";
    const byte MaxPlayers = 5;
    const int autoSwitchTime = 35, Extension = 30, MAX_TIMER_EXTEND_COUNT = 3;

    /// Seconds until somebody is looked for, and between all being here and the next screen.
    const float UntilSearch = 1.8f, minSwitchTime = 3;

    int TimerExtendCount;
    bool isOutdated;

    /// Matchmaking is over; all go on at this time.
    float? switchAt;

    static PhotonConnectionHandler? Session => PhotonConnectionHandler.Instance;
    static PVP_MultiplayerData Players => PVP_ChallengesManager.Self.MultiplayerData;
    static bool IsPlayWithFriends => Session is { IsPlayWithFriends: true };
    static bool IsHost => PhotonManager.IsMaster;
    static bool IsPaid => Session is { FightCostDeducted: true } && MatchEntry.Price(Mode) != null;
    static PVPFightData.eFightMode Mode => IsPlayWithFriends ? PVPFightData.eFightMode.Friends : PVPFightData.eFightMode.Online;

    static PhotonCountDownTimer? CountDown => PhotonManager.Instance?.CountDownTimer is { Tag: CountDownTag } timer ? timer : null;

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(PhotonManager.OnPlayerConnected, (player, _, _) =>
        {
            if (!player.IsLocal)
                AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_NewMatch);
            isOutdated = true;
        });
        Listen(PhotonManager.OnPlayerDataChanged, (_, _, _) => isOutdated = true);
        Listen(PhotonManager.OnPlayerDisconnected, (_, _, _) => isOutdated = true);
        Listen(PhotonManager.OnBotsDataChanged, () => isOutdated = true);
        Listen(PhotonManager.OnMasterChanged, _ => isOutdated = true);
        Listen(PhotonManager.OnCountDownEnded, (_, _, tag) =>
        {
            if (tag == CountDownTag)
                GoToNextScreen();
        });
    }

    protected override void OnStarted()
    {
        if (PhotonManager.IsUserConnectedToRoom)
        {
            PVP_ChallengesManager.Self.ClearData();
            PhotonManager.Quit();
        }
        Players.ForgetMatchTimes();
        Every(1, nameof(Tick), first: 0);
        StartTask(Search());
    }

    Steps Search()
    {
        yield return RealSeconds(UntilSearch);
        if (IsPlayWithFriends)
            Session!.JoinUniqueRoom();
        else
            Session?.JoinOrCreateRoom("", MaxPlayers, "");
    }

    protected override void OnFrame()
    {
        if (!isOutdated)
            return;
        isOutdated = false;
        ShowPilots();
    }

    void Tick()
    {
        Refresh();
        if (switchAt != null)
        {
            if (Time.RealNow >= switchAt)
                GoToPrefightScreen();
        }
        else if (!IsHost)
            return;
        else if (PhotonManager.IsUserRoomFull)
            GoToNextScreen();
        else if (CountDown == null)
            PhotonManager.Instance!.StartCountDownTimer(autoSwitchTime, CountDownTag);
    }

    /// Nobody waits any longer. Who is alone gets somebody to fly against, but for a friend nobody else will do.
    void GoToNextScreen()
    {
        if (switchAt != null)
            return;
        switchAt = Time.RealNow + minSwitchTime;
        if (!PhotonManager.IsUserConnectedToRoom || PhotonManager.UsersConnectedInRoom > 1)
            return;
        if (IsPlayWithFriends)
            D_Panel_SimpleOk.Open("Label_TimeExpired_Title", "Label_TimeExpired_Body", useBackInput: true);
        else
            PhotonManager.Instance!.AddBot();
        PhotonManager.Instance!.ClosePrivateRoom();
    }

    /// Asks again until it is so: another may lead meanwhile.
    void GoToPrefightScreen()
    {
        if (!IsHost)
            return;
        switchAt = Time.RealNow + minSwitchTime;
        if (PVP_ChallengesManager.Self.m_PVPCurrentFightData is not { IsEligible: true })
            Session!.RefundAndGoToHome("NOT_ELIGIBLE", true);
        else if (PhotonManager.UsersConnectedInRoom < 2)
            Session!.RefundAndGoToHome("NO_ONE_JOINED", true);
        else
            PhotonManager.SwitchToScreen(new(eScreen.PreFight, eScreen.None, 0, 0, 0, true, false));
    }

    void OnTimerExtend()
    {
        if (PhotonManager.Instance!.ExtendCountDownTimer(Extension, CountDownTag))
            TimerExtendCount++;
        Refresh();
    }

    /// The seat in a friends' room isn't paid back: the player is asked first.
    static void Leave()
    {
        if (IsPlayWithFriends && IsPaid)
            MatchEntry.AskToLose(Mode, Session!.LeaveRoom);
        else
            Session?.LeaveRoom();
    }

    public override bool GoBack()
    {
        Leave();
        return true;
    }
}
