namespace Kestrova;

/// A seat of a match: free, or with the player who has taken it. The screens say which; his picture it follows by itself.
public sealed partial class PlayerCardData : Component
{
    /// The free seat, the player in it, and what he does before the fight.
    SceneObject MatchMackingObj = null!, ResultObj = null!, PrefightObj = null!;
    readonly ResultScreenData resultData = new();
    readonly WagerData m_wagerData = new();

    /// Whether the pot has grown by a player's stake yet.
    public Func<int, bool> IsCounted = _ => true;

    Tween? leaving;

    /// Below 0 while nobody sits here.
    public int ActorNo { get; private set; } = -1;

    static PVP_MultiplayerData Players => PVP_ChallengesManager.Self.MultiplayerData;
    bool IsOwn => ActorNo == Players.MyActorNumber;
    int Stake => PVP_ChallengesManager.Self.WageringManager.GetWageredAmount(ActorNo);

    protected override void OnCreated() => Listen(PhotonConnectionHandler.OnPictureDownloaded, details =>
    {
        if (details.an == ActorNo)
            resultData.ShowPicture(details);
    });

    /// Somebody may come.
    public void OnInitializedMatchMaking()
    {
        (ActorNo, Owner.Active) = (-1, true);
        Show(MatchMackingObj);
    }

    void Show(SceneObject part)
    {
        leaving?.Finish();
        ResultObj.Active = part == ResultObj;
        MatchMackingObj.Active = part != ResultObj;
        PrefightObj.Active = false;
        MatchMackingObj.GetOrAdd<CanvasGroup>().Alpha = 1;
    }

    /// He has come, or there is news of him.
    public void OnMatchMakingPopulate(PVP_PlayerDetails? details)
    {
        var wasFree = ActorNo < 0;
        if (!Take(details, counts: true) || !wasFree)
            return;
        MatchMackingObj.Active = true;
        leaving = Motion.Leave(MatchMackingObj, () => MatchMackingObj.Active = false);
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
        (ActorNo, Owner.Active) = (details.an, true);
        resultData.Fill(Players.Find(ActorNo), counts);
        return true;
    }

    /// Before the fight he stakes something, or is just ready.
    public void OnPrefight(PVP_PlayerDetails? details, bool isWager, bool isReady)
    {
        if (!Take(details, counts: false) || isWager && Stake < 1)
            return;
        PrefightObj.Active = PhotonManager.IsPlayerActive(ActorNo);   // else the card says that he is away
        Foot(resultData.m_connected, isSeen: false);   // whether he is ready says more
        m_wagerData.WithWagerStamp(isWager && IsCounted(ActorNo) ? Stake : 0, isReady, IsOwn);
    }

    public void OnCountingComplete(int actor)
    {
        if (actor == ActorNo)
            m_wagerData.WithWagerStamp(Stake, isReady: true, IsOwn);
    }
}
