namespace Kestrova;

/// <summary>The tab of the subscriptions: a card for each, and what the player agrees to with them.</summary>
static class SubscriptionBundles
{
    public const float TermsHeight = 150;

    public static IEnumerable<IStoreCard> Fill(SceneObject shelf)
    {
        var row = shelf.Row(Look.Gap).Left(0).Top(0);
        var cards = SubscriptionManager.Instance.All.Where(subscription => subscription.Bundle.IsShown)
            .Select(subscription => SubscriptionIapButton.Build(row, subscription)).ToList();
        var terms = shelf.Column(12).Left(0).Right(0).Bottom(0).Height(TermsHeight);
        terms.Paragraph(MissionBonusText + LocalizationPlatform.GetTranslatedText("Label_SubscriptionTerms"));
        var documents = terms.Row();
        documents.Button("Label_Term", kind: ButtonKind.Quiet).Clicked = UGUI.EulaTermsServices;
        documents.Button("Label_Privacy", kind: ButtonKind.Quiet).Clicked = UGUI.EulaPrivacyPolicy;
        return cards;
    }

    /// <summary>The mission bonus of the first subscription; empty if it has none.</summary>
    static string MissionBonusText
    {
        get
        {
            if (SubscriptionManager.Instance.All.FirstOrDefault()?.Terms is not { } terms)
                return "";

            var factor = terms.MissionRewardSoftCurrencyMultiplier;
            var dailyMissionFactor = terms.DailyMissionRewardSoftCurrencyMultiplier;
            return Math.Max(factor, dailyMissionFactor) > 1
                ? LocalizationPlatform.FormatText("Label_SubscriptionMissions", $"{factor}", $"{dailyMissionFactor}") + " "
                : "";
        }
    }
}
