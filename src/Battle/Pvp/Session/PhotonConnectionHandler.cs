namespace Kestrova;

/// <summary>
/// Brings the player into a match against others and keeps them there: connects, finds or opens a room, comes back after a loss, and pays back the
/// price of a match that never began. One attempt runs at a time.
/// </summary>
public sealed partial class PhotonConnectionHandler : Component
{
    const byte MaxPlayers = 5;

    static readonly CurrentInstance<PhotonConnectionHandler> instance = new();

    public static PhotonConnectionHandler? Instance => instance.Value;

    static bool IsOnline => HVInternetConnection.IsInternetConnected;
    static PVPFightData? Rules => PVP_ChallengesManager.Self.m_PVPCurrentFightData;
    static PVP_MultiplayerData MultiplayerData => PVP_ChallengesManager.Self.MultiplayerData;

    /// <summary>The screen that this player sees, or will see once it is loaded.</summary>
    static eScreen ShownScreen => IsLoadingBattlefield ? eScreen.Ingame : PVP_MultiplayerData.GetCurrentScreenType;
    static bool IsLoadingBattlefield => PVP_ChallengesManager.IsInitialized && MultiplayerData.IsLoadingBattlefield;

    /// <summary>The screen that all players should see.</summary>
    static eScreen ScreenForAll => PhotonManager.Screen;

    /// <summary>The currency of the entry fee.</summary>
    CurrencyType matchCurrType = CurrencyType.None;

    /// <summary>The entry fee, as an amount of <see cref="matchCurrType"/>.</summary>
    int matchCurrValue;

    /// <summary>True once the entry fee has been paid.</summary>
    public bool FightCostDeducted { get; set; }

    /// <summary>True once this player flies. <see cref="PhotonManager.IsMatchStarted"/> is about the whole room, from the countdown on.</summary>
    public bool IsMatchStarted { get; set; }

    /// <summary>True once this player sees the battlefield.</summary>
    public bool IsIngameLoaded { get; set; }

    /// <summary>The room knows that this player flies. Until then the match has cost nothing.</summary>
    bool isStartKnownToRoom;

    /// <summary>True in a room that friends find by its code.</summary>
    public bool IsPlayWithFriends { get; set; }
    public string RoomCode { get; set; } = "";

    /// <summary>True while a room has been asked for and not reached yet.</summary>
    public bool IsJoiningRoom { get; set; }

    protected override void OnCreated()
    {
        if (Instance != null)
            Destroy();
    }

    protected override void OnStarted()
    {
        if (Instance != null)
            return;

        instance.Value = this;
        Owner.KeepAcrossScenes();
        ListenToRoom();
        ListenToMatch();
        PhotonBotsHandler.Init(true);
    }

    protected override void OnDestroyed()
    {
        if (Instance != null && Instance != this)
            return;

        ClearPendingPictures();
    }

    /// <summary>
    /// Pays back the entry fee of a match that never began, and pays out the prize of one that the player had finished. Then prepares for the next match.
    /// </summary>
    void ResetData()
    {
        MatchDeposit.PayBack();
        MatchPrize.PayOutstandingPrize();
        LeaveFriendsMode();
        lastActivityTime = Time.RealNow;
        InfoText = null;
        retryDisconnectCount = 0;
        reJoinTryCount = 0;
        FightCostDeducted = false;
        IsMatchStarted = false;
        IsIngameLoaded = false;
        isStartKnownToRoom = false;
        ClearPendingPictures();
        PhotonBotsHandler.Instance?.Reset();
        UpdateCost();
    }

    void UpdateCost() => Rules?.GetMatchCost(
        IsPlayWithFriends ? PVPFightData.eFightMode.Friends : PVPFightData.eFightMode.Online, out matchCurrType, out matchCurrValue);

    void OnScreenChange(string screen, string tag)
    {
        lastActivityTime = Time.RealNow;
        if (!PhotonManager.IsInitialized || !PVP_ChallengesManager.IsInitialized)
            return;

        var type = PVP_MultiplayerData.GetScreenType(screen);
        if (type == eScreen.Home)
        {
            Hide();   // closes the waiting panel, and stops connecting
            ShowEarlyEndMessage();
            ResetData();   // else the next match would cost nothing, and never begin
        }
        else if (type == eScreen.None && !IsLoadingBattlefield && !PhotonManager.IsUserConnectedToRoom && !IsIngameLoaded && !IsMatchStarted)
        {
            PhotonManager.Quit();   // the player has left the screens of matches
            Hide();
            ResetData();
        }
    }
}
