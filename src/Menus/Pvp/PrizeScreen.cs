namespace Kestrova;

/// <summary>
/// Shows a match's prizes on two screens: the cards, then the share of the pot. The player owns everything already, so nobody has to wait:
/// the first press shows the rest at once, and the next one leads on.
/// </summary>
public abstract partial class PrizeScreen : Q_Panel
{
    bool areAllPrizesShown;

    /// <summary>Null without a match.</summary>
    protected MatchPrize? Prize { get; } = MultiplayerData.MyPlayerScoreData is { } score ? MatchPrize.FromScore(score) : null;

    protected static PVP_MultiplayerData MultiplayerData => PVP_ChallengesManager.Self.MultiplayerData;
    protected static PVP_WageringManager Pot => PVP_ChallengesManager.Self.WageringManager;

    protected override void OnStarted() => StartTask(PlayAll());

    Steps PlayAll()
    {
        yield return Until(StartTask(Play()));
        areAllPrizesShown = true;
    }

    protected abstract Steps Play();

    /// <summary>Shows all prizes at once.</summary>
    protected abstract void ShowReward();

    protected abstract void GoOn();

    void Press()
    {
        if (areAllPrizesShown)
        {
            GoOn();
            return;
        }

        StopTasks();
        ShowReward();
        areAllPrizesShown = true;
    }

    protected override void OnFrame()
    {
        if (Q_StateManager.activeScreen == Owner && Keys.TakePress(Key.Escape))
            Press();
    }

    /// <summary>Leads back to the home screen of matches, or to an offer first, if there is one.</summary>
    protected static void GoToHomeScreen() =>
        PVP_MultiplayerData.GoTo(OneTimeOfferManager.Instance.m_ShowOnTimeOffer ? eScreen.OTOScreen : eScreen.Home);
}
