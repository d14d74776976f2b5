namespace Kestrova;

/// Where a match pays, in two steps on one stage: card by card, then the share of the pot. All of it is in the purse already, so nobody has
/// to wait: the first press shows what is still to come, the next one leads on.
public abstract partial class PrizeScreen : Q_Panel
{
    bool isShown;

    /// Nothing without a match.
    protected MatchPrize? Prize { get; } = Players.MyPlayerScoreData is { } score ? MatchPrize.Of(score) : null;

    protected static PVP_MultiplayerData Players => PVP_ChallengesManager.Self.MultiplayerData;
    protected static PVP_WageringManager Pot => PVP_ChallengesManager.Self.WageringManager;

    protected override void OnStarted() => StartTask(PlayAll());

    Steps PlayAll()
    {
        yield return Until(StartTask(Play()));
        isShown = true;
    }

    protected abstract Steps Play();

    /// Everything at once.
    protected abstract void ShowReward();

    protected abstract void GoOn();

    void Press()
    {
        if (isShown)
        {
            GoOn();
            return;
        }
        StopTasks();
        ShowReward();
        isShown = true;
    }

    protected override void OnFrame()
    {
        if (Q_StateManager.activeScreen == Owner && Keys.Take(Key.Escape))
            Press();
    }

    /// To where the next match begins, unless there is an offer first.
    protected static void GoToHomeScreen() =>
        PVP_MultiplayerData.GoTo(OneTimeOfferManager.Instance.m_ShowOnTimeOffer ? eScreen.OTOScreen : eScreen.Home);
}
