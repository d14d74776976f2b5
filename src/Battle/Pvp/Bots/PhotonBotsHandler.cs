namespace Kestrova;

/// <summary>
/// Plays the bots: lets them come one by one, stakes for them, and runs their challenges as planned. Only the master does so, and the others hear of
/// it, so all see the same standings.
/// </summary>
public sealed partial class PhotonBotsHandler : Component
{
    static readonly CurrentInstance<PhotonBotsHandler> instance = new();

    public static PhotonBotsHandler? Instance => instance.Value;

    static eScreen ShownScreen => PVP_MultiplayerData.GetCurrentScreenType;
    static bool IsMatch => PersistentDataManager.gameMode == GameMode.PVPMode;
    static bool IsBattleShown => ShownScreen is >= eScreen.Ingame and <= eScreen.ResultPreview;
    static PVP_ChallengesManager Match => PVP_ChallengesManager.Self;
    static PVP_MultiplayerData MultiplayerData => Match.MultiplayerData;

    /// <summary>The real time at which bots last did something, in seconds.</summary>
    float lastStepTime;

    /// <summary>Real seconds until bots do something again, drawn between <see cref="minStepDelay"/> and <see cref="maxStepDelay"/>.</summary>
    float stepDelay;
    float minStepDelay;
    float maxStepDelay;

    int retryWagerCount;

    public static void Init(bool bReset)
    {
        if (Instance is { } handler)
        {
            if (bReset)
                handler.Reset();

            return;
        }

        var host = new SceneObject("PhotonBotsHandler");
        host.KeepAcrossScenes();
        host.Add<PhotonBotsHandler>();
    }

    protected override void OnCreated()
    {
        if (Instance != null)
        {
            Owner.Destroy();
            return;
        }

        instance.Value = this;
        Reset();
        Listen(Q_StateManager.OnScreenChange, (_, _) => OnScreenChange());
        Listen(PhotonManager.OnPlayerConnected, OnPlayerConnected);
        Listen(PhotonManager.OnCountDownStarted, OnCountDownStarted);
        Listen(PhotonManager.OnCountDownEnded, OnCountDownEnded);
        Listen(MessageManagerScript.OnIngameReached, OnIngameReached);
        Listen(MessageManagerScript.OnReadyToPlay, OnReadyToPlay);
    }

    /// <summary>Forgets the bots, for the next match.</summary>
    public void Reset()
    {
        StopChallenges();
        SetStepDelay(2, 5, first: 5);
        retryWagerCount = 0;
        plans.Clear();
    }

    void SetStepDelay(float min, float max, float? first = null)
    {
        lastStepTime = Time.RealNow;
        minStepDelay = min;
        maxStepDelay = max;
        stepDelay = first ?? GetRandom(min, max);
    }

    static float GetRandom(float min, float max) => min + Random.Shared.NextSingle() * (max - min);

    void OnScreenChange()
    {
        if (!PhotonManager.IsInitialized)
            return;

        switch (ShownScreen)
        {
            case eScreen.None:
                break;
            case eScreen.Home or eScreen.PlayWithFriends:
                Reset();
                break;
            case eScreen.MatchMaking:
                SetStepDelay(10, 15);
                break;
            case eScreen.PreFight:
                ReValidateBots();   // updates their plans
                retryWagerCount = 0;
                SetStepDelay(2, 5);
                break;
            case <= eScreen.ResultPreview:
                SetStepDelay(10, 20);
                StartChallenges();
                break;
            default:
                StopChallenges();
                break;
        }
    }

    protected override void OnAfterFrame()
    {
        if (Time.RealNow - lastStepTime <= stepDelay)
            return;

        lastStepTime = Time.RealNow;
        stepDelay = GetRandom(minStepDelay, maxStepDelay);
        if (!PhotonManager.IsMaster)
            return;

        if (IsBattleShown)
            StartChallenges();
        else if (ShownScreen == eScreen.PreFight && plans.Count > 0)
            LetBotWager();
        else if (ShownScreen == eScreen.MatchMaking && PhotonConnectionHandler.Instance is not { IsPlayWithFriends: true } && !PhotonManager.IsUserRoomFull)
        {
            minStepDelay = 5;
            maxStepDelay = 15;
            PhotonManager.Instance!.AddBot();
        }
    }

    /// <summary>Lets one bot, drawn at random, wager and get ready, unless it has wagered already. After more tries than there are bots, all are ready.</summary>
    void LetBotWager()
    {
        if (retryWagerCount > plans.Count)
        {
            minStepDelay = 1;
            maxStepDelay = 5;
            SetTrigger(PVP_PlayerTriggers.eTriggers.ReadyToPlay);   // for all bots
            return;
        }

        retryWagerCount++;
        var plan = plans[Random.Shared.Next(plans.Count)];
        if (MultiplayerData.Find(plan.an) is not { } bot || !bot.Details.AddWager())
            return;

        Match.WageringManager.SendToServer();
        bot.Triggers.SetTrigger(PVP_PlayerTriggers.eTriggers.ReadyToPlay, bUpdateNow: true, bUpdateLocally: true);
    }
}
