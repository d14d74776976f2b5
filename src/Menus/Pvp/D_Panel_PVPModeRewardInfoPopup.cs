namespace Kestrova;

/// <summary>The rules for prices and prizes of a match. Its button can lead on to a match.</summary>
[InitializedAtStart]
public sealed class D_Panel_PVPModeRewardInfoPopup : DialogPanel
{
    static readonly Popup<DialogOptions> popup = new("PVPModeRewardInfoPopup_UGUI", (o, options) =>
    {
        var dialog = o.Add<D_Panel_PVPModeRewardInfoPopup>(p => p.options = options);
        var panel = o.Popup("Match_Rules", close: () => dialog.ExitPanel());
        if (PVP_ChallengesManager.Self.m_PVPCurrentFightData is { } rules)
        {
            AddRule(Utility.GetCurrencySprite(rules.m_eFindMatchCostType), "Match_RuleSeat");
            if (rules.IsWagerAllowed)
                AddRule(Utility.GetCurrencySprite(rules.m_eWagerCurrencyType), "Match_RuleWager", Utility.FormatAmount(rules.WagerValue),
                    string.Join(" / ", rules.WagerWinPercentageList));
        }

        AddRule("online", "Match_RuleReturn");
        AddRule("timer", "Match_RuleIdle");
        panel.Answers().Button(options.YesLabel, kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = () => dialog.ExitPanel(YesAnswer);

        void AddRule(string icon, string text, params string[] values) =>
            panel.IconText(icon, LocalizationPlatform.FormatText(text, values), font: Font.Lead, colour: Look.PrimaryText).Grow().Wraps = true;
    });

    public static void Open(Action onAgreed, string label) => popup.Open(new() { Yes = onAgreed, YesLabel = label, BackKeyAnswers = true });

    protected override void OnFrame()
    {
        if (options.BackKeyAnswers && Keys.TakePress(Key.Escape))
            ExitPanel();
    }
}
