namespace Kestrova;

/// <summary>A seat of a match, either free or with a player. The screens set the player; the card updates the picture by itself.</summary>
public sealed partial class PlayerCardData : Component
{
    /// <summary>The part for a free seat.</summary>
    SceneObject MatchMackingObj = null!;

    /// <summary>The part that shows the player in the seat. It has nothing to do with the match's result.</summary>
    SceneObject ResultObj = null!;

    /// <summary>The part for the player's choice before the match.</summary>
    SceneObject PrefightObj = null!;

    /// <summary>The contents of <see cref="ResultObj"/>.</summary>
    readonly ResultScreenData resultData = new();

    /// <summary>The contents of <see cref="PrefightObj"/>.</summary>
    readonly WagerData m_wagerData = new();

    /// <summary>Tells whether a player's stake has been counted into the pot.</summary>
    public Func<int, bool> IsStakeCountedFor = _ => true;

    Tween? leaving;

    /// <summary>The player's number; negative for a free seat.</summary>
    public int ActorNo { get; private set; } = -1;

    static PVP_MultiplayerData MultiplayerData => PVP_ChallengesManager.Self.MultiplayerData;
    bool IsOwn => ActorNo == MultiplayerData.MyActorNumber;
    int Stake => PVP_ChallengesManager.Self.WageringManager.GetWageredAmount(ActorNo);

    protected override void OnCreated() => Listen(PhotonConnectionHandler.OnPictureDownloaded, details =>
    {
        if (details.an == ActorNo)
            resultData.ShowPicture(details);
    });

    /// <summary>Shows a free seat.</summary>
    public void OnInitializedMatchMaking()
    {
        ActorNo = -1;
        Owner.Active = true;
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

    /// <summary>Shows a player who has come, or their new data.</summary>
    public void OnMatchMakingPopulate(PVP_PlayerDetails? details)
    {
        var wasFree = ActorNo < 0;
        if (!TryShowPlayer(details, isAnimated: true) || !wasFree)
            return;

        MatchMackingObj.Active = true;
        leaving = Motion.Leave(MatchMackingObj, () => MatchMackingObj.Active = false);
    }

    bool TryShowPlayer(PVP_PlayerDetails? details, bool isAnimated)
    {
        if (details is not { an: > 0 })
            return false;

        if (ActorNo != details.an)
        {
            Show(ResultObj);
            resultData.Clear();
        }

        ActorNo = details.an;
        Owner.Active = true;
        resultData.Fill(MultiplayerData.Find(ActorNo), isAnimated);
        return true;
    }

    /// <summary>Shows a player's choice before the match: their stake, or only that they are ready.</summary>
    public void OnPrefight(PVP_PlayerDetails? details, bool isWager, bool isReady)
    {
        if (!TryShowPlayer(details, isAnimated: false) || (isWager && Stake < 1))
            return;

        PrefightObj.Active = PhotonManager.IsPlayerActive(ActorNo);   // otherwise the card says that the connection is lost
        SetStatusLineVisible(resultData.connectedLabel, isVisible: false);   // replaced by the text about being ready
        m_wagerData.WithWagerStamp(isWager && IsStakeCountedFor(ActorNo) ? Stake : 0, isReady, IsOwn);   // shows the stake
    }

    /// <summary>Called when a player's stake has been counted into the pot: their card shows it from now on.</summary>
    public void OnCountingComplete(int actor)
    {
        if (actor == ActorNo)
            m_wagerData.WithWagerStamp(Stake, isReady: true, IsOwn);
    }
}
