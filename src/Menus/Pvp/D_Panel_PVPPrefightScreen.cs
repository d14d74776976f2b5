using static Kestrova.PVP_PlayerTriggers;

namespace Kestrova;

/// <summary>The last screen before a match, where players can wager. The match begins once all are ready or the time is up.</summary>
public sealed partial class D_Panel_PVPPrefightScreen : PreMatchScreen
{
    public const string Name = "PVPPrefightScreen_UGUI";

    /// <summary>Seconds until the next screen opens by itself.</summary>
    const int autoSwitchTime = 40;

    /// <summary>Seconds by which the match is put off while stakes are being counted.</summary>
    const float CountingDelay = 2;

    protected override string CountdownTag => "<PFCT>";

    static PVP_ChallengesManager Match => PVP_ChallengesManager.Self;
    static PVP_WageringManager Pot => Match.WageringManager;

    static bool HasWagered => Pot.HasWagered(MultiplayerData.MyActorNumber);
    static bool IsReady => MultiplayerData.MyPlayerTriggers?.IsTriggerSet(eTriggers.ReadyToPlay) == true;

    /// <summary>True after a member has left, until the room changes. Only the host can choose to fly without a wager then.</summary>
    bool hasMemberLeft;

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(PhotonManager.OnPlayerDisconnected, (_, _, _) => hasMemberLeft = true);
        Listen(PhotonManager.OnPlayerConnected, (_, _, _) => hasMemberLeft = false);
        Listen(PhotonManager.OnRoomDataChanged, (_, _) => hasMemberLeft = false);
    }

    protected override void OnStarted() => Every(1, Tick, first: 0);

    void Tick()
    {
        m_TimeRemaining.Value = TimeLeft;
        if (nextScreenTime != null)
            GoToFight();
        else if (!IsHost)
            return;
        else if (Pot.HaveAllPlayersWagered || MultiplayerData.HaveAllPlayersHasTrigger(eTriggers.ReadyToPlay, bIgnoreBots: false))
            GoToNextScreen();
        else if (CountDown == null)
            PhotonManager.Instance!.StartCountDownTimer(autoSwitchTime, CountdownTag);
    }

    protected override void GoToNextScreen()
    {
        nextScreenTime ??= Time.RealNow + minSwitchTime;
        areCardsOutdated = true;
    }

    /// <summary>Asks for the match, and repeats this until it comes, since another member may have become the master.</summary>
    void GoToFight()
    {
        if (Time.RealNow < nextScreenTime || !IsHost)
            return;

        var isCounting = m_CashAnimationController.isAnimationPending();
        nextScreenTime = Time.RealNow + (isCounting ? CountingDelay : minSwitchTime);
        if (!isCounting)
            PhotonManager.SwitchToScreen(eScreen.Ingame, forAll: true);
    }

    /// <summary>Pays the stake at once. It is paid back if no match follows.</summary>
    static void ApplyWagerCost()
    {
        if (!PhotonManager.IsUserConnectedToRoom || !PersistentDataManager.CanPurchase(Pot.Currency, Pot.Price)
            || MultiplayerData.MyPlayerDetails?.AddWager() != true)
            return;

        MatchDeposit.Pay(Pot.Currency, Pot.Price);
        Pot.SendToServer();
        ReadyToFight();
    }

    static void ReadyToFight()
    {
        if (PhotonManager.IsUserConnectedToRoom)
            MultiplayerData.MyPlayerTriggers?.SetTrigger(eTriggers.ReadyToPlay, bUpdateNow: true);
    }
}
