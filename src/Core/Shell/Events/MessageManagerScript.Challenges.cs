namespace Kestrova;

public static partial class MessageManagerScript
{
    /// <summary>Raised at the moments, such as the start of a mission, at which tracking of goals starts or stops.</summary>
    public static readonly Signal<ActivationContext> AchievementActivationChangeList = new();
    public static void AchievementActivationEvent(ActivationContext activationContext) =>
        AchievementActivationChangeList.Raise(activationContext);

    public static readonly Signal<AnalystScript> ChallengeCompletedEventList = new();
    public static void ChallengeCompletedEvent(AnalystScript challenge) => ChallengeCompletedEventList.Raise(challenge);

    public static readonly Signal<AnalystScript> ChallengeFailedEventList = new();
    public static void ChallengeFailedEvent(AnalystScript challenge) => ChallengeFailedEventList.Raise(challenge);

    public static readonly Signal<AnalystScript> AchievementProgressedEventList = new();
    public static void AchievementProgressedEvent(AnalystScript achievement) =>
        AchievementProgressedEventList.Raise(achievement);

    public static readonly Signal<AnalystScript, AnalystScript?> NewChallengeEventList = new();
    public static void NewChallengeEvent(AnalystScript challenge, AnalystScript? previous) =>
        NewChallengeEventList.Raise(challenge, previous);

    public static readonly Signal<AnalystScript> OnResumeChallengeEvent = new();
    public static void ResumeChallengeEvent(AnalystScript challenge) => OnResumeChallengeEvent.Raise(challenge);

    public static readonly Signal<AchievementStaticData> ConfirmChallengeSkip = new();
    public static void ConfirmSkip(AchievementStaticData challenge) => ConfirmChallengeSkip.Raise(challenge);

    public static readonly Signal<AchievementStaticData> CancelChallengeSkip = new();
    public static void CancelSkip(AchievementStaticData challenge) => CancelChallengeSkip.Raise(challenge);

    public static readonly Signal<string> ChallengeSkippedEventList = new();
    public static void ChallengeSkipped(string pk) => ChallengeSkippedEventList.Raise(pk);

    public static readonly Signal<Action<PurchaseCost>> RequestChallengeSkipPurchaseCost = new();
    public static void RequestSkipCost(Action<PurchaseCost> answer) => RequestChallengeSkipPurchaseCost.Raise(answer);
}
