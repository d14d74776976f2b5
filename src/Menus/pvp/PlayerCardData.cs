namespace Kestrova;

/// A seat of a match: free, with the player who has taken it, or with his place at the end. The screens say which; his picture it follows by
/// itself. A view names the parts that it has.
public sealed partial class PlayerCardData : Component
{
    /// The free seat, and what its player does before the fight.
    public SceneObject? MatchMackingObj, PrefightObj;

    /// The player himself.
    public SceneObject ResultObj = null!;
    public readonly ResultScreenData resultData = new();
    public readonly WagerData m_wagerData = new();

    /// Whether the pot has grown by a player's stake yet.
    public Func<int, bool> IsCounted = _ => true;

    Tween? leaving;

    /// Below 0 while nobody sits here.
    public int ActorNo { get; private set; } = -1;

    /// It is seen, and it was offered as a free seat.
    public bool IsVisual { get; private set; }
    public bool IsInitialized { get; private set; }

    static PVP_MultiplayerData Players => PVP_ChallengesManager.Self.MultiplayerData;
    int Stake => PVP_ChallengesManager.Self.WageringManager.GetWageredAmount(ActorNo);

    protected override void OnCreated() => Listen(PhotonConnectionHandler.OnPictureDownloaded, details =>
    {
        if (details.an == ActorNo)
            resultData.ShowPicture(details);
    });

    /// Somebody may come; or nobody may.
    public void OnInitializedMatchMaking(bool isActive)
    {
        (ActorNo, IsVisual, IsInitialized, Owner.Active) = (-1, isActive, isActive, isActive);
        Show(MatchMackingObj);
    }

    public void ResetMatchMaking() => OnInitializedMatchMaking(false);

    void Show(SceneObject? part)
    {
        leaving?.Finish();
        ResultObj.Active = part == ResultObj;
        MatchMackingObj?.Active = part != ResultObj;
        PrefightObj?.Active = false;
        MatchMackingObj?.GetOrAdd<CanvasGroup>().Alpha = 1;
    }

    /// He has come, or there is news of him.
    public void OnMatchMakingPopulate(PVP_PlayerDetails? details)
    {
        var wasFree = ActorNo < 0;
        if (!Take(details, counts: true) || !wasFree || MatchMackingObj is not { } seat)
            return;
        seat.Active = true;
        leaving = Motion.Leave(seat, () => seat.Active = false);
    }

    bool Take(PVP_PlayerDetails? details, bool counts)
    {
        if (details is not { an: > 0 })
            return false;
        if (ActorNo != details.an)
        {
            Show(ResultObj);
            resultData.Clear();
        }
        (ActorNo, IsVisual, Owner.Active) = (details.an, true, true);
        resultData.Fill(Players.Find(ActorNo), counts);
        return true;
    }

    /// Before the fight he stakes something, or is just ready.
    public void OnPrefight(PVP_PlayerDetails? details, bool isWager, bool isReady)
    {
        if (!Take(details, counts: false) || isWager && Stake < 1)
            return;
        PrefightObj?.Active = true;
        if (!isWager || IsCounted(ActorNo))
            m_wagerData.WithWagerStamp(isWager ? Stake : 0, isReady);
    }

    public void OnCountingComplete(int actor)
    {
        if (actor == ActorNo)
            m_wagerData.WithWagerStamp(Stake, isReady: true);
    }

    /// At the end, until it is known who has this place.
    public void OnInitializedResult()
    {
        IsVisual = IsInitialized = true;
        Show(ResultObj);
        resultData.Clear();
    }

    public void Init(PVP_ScoreData score, int place)
    {
        ActorNo = score.an;
        resultData.FillPlace(Players.Find(ActorNo), place);
    }

    public void OnDisconnectActor(int an) => OnConnection(an, isHere: false);
    public void OnConnectedActor(int an) => OnConnection(an, isHere: true);

    void OnConnection(int an, bool isHere)
    {
        if (an == ActorNo)
            resultData.ShowConnection(isHere);
    }
}
