namespace Kestrova;

/// <summary>Nothing in the game uses this. Says that a drone is repaired, and closes by itself.</summary>
[InitializedAtStart]
public sealed class D_Panel_RudidFullyRepairInfoPopup : NotePanel
{
    const float DisplayDuration = 1.5f;

    static readonly Popup<DialogOptions> popup = new("RudidFullyRepairInfoPopup_UGUI", (o, options) =>
    {
        var dialog = o.Add<D_Panel_RudidFullyRepairInfoPopup>(p => p.options = options);
        var panel = o.Popup(options.Title, 560);
        panel.Paragraph(options.Body, Look.PrimaryText);
        dialog.BuildAnswer(panel, options.YesLabel);
    });

    /// <summary>Sets what the next popup says. Texts are keys or the words themselves.</summary>
    public static void SetPopUpInformation(string inTitle, string inBody, Action? inOkResponse = null, bool useBackInput = false,
        string _OkLabel = "Label_Ok") => popup.Next = new()
    {
        Title = inTitle, Body = inBody, Yes = inOkResponse, BackKeyAnswers = useBackInput, YesLabel = _OkLabel,
    };

    protected override void OnStarted() => After(DisplayDuration, OnClose);
}
