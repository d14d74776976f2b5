namespace Kestrova;

/// <summary>A message with one button.</summary>
[InitializedAtStart]
public sealed class D_Panel_SimpleOk : NotePanel
{
    public const string Name = "SimpleOkPopup_UGUI";

    static readonly Popup<DialogInputs> plain = new(Name, (o, inputs) => Build(o, inputs, []), new());
    static readonly Popup<DialogInputs> withRewards = new("SimpleOkRewardPopup_UGUI", (o, inputs) => Build(o, inputs, inputs.Rewards), new());

    /// <summary>False: the next dialog stays until its answer's action closes it. <see cref="SetPopUpInformation"/> resets this.</summary>
    public static bool IsSelfDestory { set => SetNext(plain.Next with { IsSelfDestory = value }); }

    static void Build(SceneObject o, DialogInputs inputs, string[] rewards)
    {
        var dialog = o.Add<D_Panel_SimpleOk>(p => p.inputs = inputs);
        dialog.BuildAnswer(BuildText(o, inputs, rewards), inputs.YesLabel == "" ? "Label_GOT_IT" : inputs.YesLabel);
    }

    static void SetNext(DialogInputs next)
    {
        plain.Next = next;
        withRewards.Next = next;
    }

    /// <summary>Sets what the next dialog shows. Without <paramref name="rewards"/> it keeps those of the last dialog.</summary>
    public static void SetPopUpInformation(string inTitle, string inBody, Action? inOkResponse = null,
        bool useBackInput = false, string[]? rewards = null, string OkLabel = "") => SetNext(new()
    {
        Title = inTitle, Body = inBody, Yes = inOkResponse, BackKeyAnswers = useBackInput, YesLabel = OkLabel,
        Rewards = rewards ?? plain.Next.Rewards,
    });

    public static void Open(string title, string body, Action? okResponse = null, bool backKeyAnswers = false, string okLabel = "")
    {
        SetPopUpInformation(title, body, okResponse, backKeyAnswers, OkLabel: okLabel);
        RUDID_PanelManager.ActivatePopUp(Name);
    }
}
