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

    /// <summary>Raised when the player has completed an achievement, and not at each step towards it.</summary>
    public static readonly Signal<AnalystScript> AchievementProgressedEventList = new();
    /// <inheritdoc cref="AchievementProgressedEventList"/>
    public static void AchievementProgressedEvent(AnalystScript achievement) =>
        AchievementProgressedEventList.Raise(achievement);

    public static readonly Signal<AnalystScript, AnalystScript?> NewChallengeEventList = new();
    public static void NewChallengeEvent(AnalystScript challenge, AnalystScript? previous) =>
        NewChallengeEventList.Raise(challenge, previous);

    public static readonly Signal<AnalystScript> OnResumeChallengeEvent = new();
    public static void ResumeChallengeEvent(AnalystScript challenge) => OnResumeChallengeEvent.Raise(challenge);

    /// <summary>Raised when the player has agreed to pay for a challenge instead of meeting it.</summary>
    public static readonly Signal<AchievementStaticData> ConfirmChallengeSkip = new();
    /// <inheritdoc cref="ConfirmChallengeSkip"/>
    public static void ConfirmSkip(AchievementStaticData challenge) => ConfirmChallengeSkip.Raise(challenge);

    /// <summary>Raised when the player would rather meet the challenge than pay for it.</summary>
    public static readonly Signal<AchievementStaticData> CancelChallengeSkip = new();
    /// <inheritdoc cref="CancelChallengeSkip"/>
    public static void CancelSkip(AchievementStaticData challenge) => CancelChallengeSkip.Raise(challenge);

    public static readonly Signal<string> ChallengeSkippedEventList = new();
    public static void ChallengeSkipped(string pk) => ChallengeSkippedEventList.Raise(pk);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<Action<PurchaseCost>> RequestChallengeSkipPurchaseCost = new();
    public static void RequestSkipCost(Action<PurchaseCost> answer) => RequestChallengeSkipPurchaseCost.Raise(answer);
}
