namespace Kestrova;

/// Offers to pay for a challenge instead of meeting it. Whoever opened it hears the answer from the message hub.
public sealed partial class D_Panel_ChallengeSkipPopUp : Q_Panel
{
    sealed class Next
    {
        public AchievementStaticData? Challenge;
    }

    static readonly PerGame<Next> next = new();

    /// For the next popup.
    public static void SetChallengeData(AchievementStaticData? challangeData) =>
        next.Value.Challenge = challangeData ?? next.Value.Challenge;

    protected override void OnDestroyed() => next.Value.Challenge = null;

    public void ConfirmSkipChallenge() => Close(MessageManagerScript.ConfirmSkip);
    public override void ExitPanel(params string[] parameters) => Close(MessageManagerScript.CancelSkip);

    void Close(Action<AchievementStaticData> answer)
    {
        CallFunction(PanelFunctions.DeactivatePopUp, Owner.Name);
        if (next.Value.Challenge is { } challenge)
            answer(challenge);
    }
}
