namespace Kestrova;

/// <summary>Nothing in the game uses this, only the gallery. Shows rewards that the player gets. Only the rewards change; the words are always the same.</summary>
[InitializedAtStart]
public sealed class D_Panel_SimpleOkInfo : NotePanel
{
    static readonly DialogOptions usual = new() { Title = "Label_Rewards", Body = "Label_RewardsDesc" };

    static readonly Popup<DialogOptions> popup = new("SimpleOkInfoPopup_UGUI", (o, options) =>
    {
        var dialog = o.Add<D_Panel_SimpleOkInfo>(p => p.options = options);
        dialog.BuildAnswer(BuildText(o, options, options.Rewards));
    }, usual);

    public static void Open(string[] rewards, Action? okResponse = null, bool backKeyAnswers = false) =>
        popup.Open(usual with { Rewards = rewards, Yes = okResponse, BackKeyAnswers = backKeyAnswers });
}
