namespace Kestrova;

/// <summary>A question with two answers.</summary>
[InitializedAtStart]
public sealed class D_Panel_SimpleYesNo : DialogPanel
{
    static readonly Popup<DialogOptions> popup = new("SimpleYesNoPopup_UGUI", (o, options) =>
    {
        var dialog = o.Add<D_Panel_SimpleYesNo>(p => p.options = options);
        var panel = o.Popup(options.Title);
        panel.Paragraph(options.Question, Look.PrimaryText);

        var answers = panel.Answers();
        answers.Button(options.NoLabel == "" ? "Label_Cancel" : options.NoLabel, key: options.BackKeyAnswers ? Key.Escape : Key.None)
            .Named("No").Clicked += () => dialog.ExitPanel();
        var (kind, key) = options.IsDangerous ? (ButtonKind.Danger, Key.None) : (ButtonKind.Main, Key.Enter);
        answers.Button(options.YesLabel == "" ? "Label_Ok" : options.YesLabel, kind: kind, key: key)
            .Named("Yes").Grow().Clicked += () => dialog.ExitPanel(YesAnswer);
    }, new());

    /// <summary>False: the next question stays until its answer's action closes it. <see cref="SetPopUpInformation"/> resets this.</summary>
    public static bool IsSelfDestory { set => popup.Next = popup.Next with { IsSelfDestory = value }; }

    /// <summary>Replaces "{0}" in this question and all later ones.</summary>
    public static void SetValue(string cost) => popup.Next = popup.Next with { Cost = cost };

    /// <summary>Sets the question that is asked next.</summary>
    public static void SetPopUpInformation(string inTitle, string inBody, Action? inYesResponse, Action? inNoResponse = null,
        string inNoLabel = "", string inYesLabel = "", bool useBackInput = false) => popup.Next = new()
    {
        Title = inTitle, Body = inBody, Yes = inYesResponse, No = inNoResponse, NoLabel = inNoLabel, YesLabel = inYesLabel,
        BackKeyAnswers = useBackInput, Cost = popup.Next.Cost,
    };

    public static void Open(string title, string body, Action yesResponse, Action? noResponse = null,
        string yesLabel = "", string noLabel = "", bool isDangerous = false)
    {
        SetPopUpInformation(title, body, yesResponse, noResponse, inNoLabel: noLabel, inYesLabel: yesLabel, useBackInput: true);
        popup.Open(popup.Next with { IsDangerous = isDangerous });
    }
}
