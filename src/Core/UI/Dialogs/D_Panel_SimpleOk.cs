namespace Kestrova;

/// <summary>A message with one button.</summary>
[InitializedAtStart]
public sealed class D_Panel_SimpleOk : NotePanel
{
    public const string Name = "SimpleOkPopup_UGUI";

    static readonly Popup<DialogOptions> plain = new(Name, (o, options) => Build(o, options, []), new());
    static readonly Popup<DialogOptions> withRewards = new("SimpleOkRewardPopup_UGUI", (o, options) => Build(o, options, options.Rewards), new());

    /// <summary>False: the next dialog stays until its answer's action closes it. <see cref="SetPopUpInformation"/> resets this.</summary>
    public static bool IsSelfDestory { set => SetNext(plain.Next with { IsSelfDestory = value }); }

    static void Build(SceneObject o, DialogOptions options, string[] rewards)
    {
        var dialog = o.Add<D_Panel_SimpleOk>(p => p.options = options);
        dialog.BuildAnswer(BuildText(o, options, rewards), options.YesLabel == "" ? "Label_GOT_IT" : options.YesLabel);
    }

    static void SetNext(DialogOptions next)
    {
        plain.Next = next;
        withRewards.Next = next;
    }

    /// <summary>
    /// Sets what the next dialog shows. With <paramref name="useBackInput"/> the back key answers, too. Without <paramref name="rewards"/> the dialog
    /// keeps those of the last one.
    /// </summary>
    public static void SetPopUpInformation(string inTitle, string inBody, Action? inOkResponse = null,
        bool useBackInput = false, string[]? rewards = null, string OkLabel = "") => SetNext(new()
    {
        Title = inTitle, Body = inBody, Yes = inOkResponse, BackKeyAnswers = useBackInput, YesLabel = OkLabel,
        Rewards = rewards ?? plain.Next.Rewards,
    });

    public static SceneObject? Open(string title, string body, Action? okResponse = null, bool backKeyAnswers = false, string okLabel = "")
    {
        SetPopUpInformation(title, body, okResponse, backKeyAnswers, OkLabel: okLabel);
        return RUDID_PanelManager.ActivatePopUp(Name);
    }
}
