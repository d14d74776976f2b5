namespace Kestrova;

[InitializedAtStart]
public sealed class D_Panel_RateMyAppPopup : DialogPanel
{
    static readonly Popup<DialogOptions> popup = new("RateThisAppPopup_UGUI", (o, options) =>
    {
        var dialog = o.Add<D_Panel_RateMyAppPopup>(p => p.options = options);
        var panel = o.Popup("Label_RateThisAppTitle");
        panel.Paragraph("Label_RateThisAppDesc", Look.PrimaryText);
        var answers = panel.Answers();
        answers.Button(options.NoLabel, key: Key.Escape).Named("No").Clicked = () => dialog.ExitPanel();
        answers.Button("Label_RateThisAppRateButton", kind: ButtonKind.Main, key: Key.Enter).Named("Yes").Grow().Clicked = () => dialog.ExitPanel(YesAnswer);
    }, new() { NoLabel = "Label_Later" });

    /// <summary>Opens the popup. Without <paramref name="refuse"/> the second answer only puts the rating off.</summary>
    public static void Open(Action rate, Action? refuse) => popup.Open(new()
    {
        Yes = rate, No = refuse, BackKeyAnswers = true,
        NoLabel = refuse is null ? "Label_Later" : "Label_RateThisAppNoButton",
    });
}
