namespace Kestrova;

/// <summary>One of the documents that the player accepts. All but its title is in English.</summary>
[InitializedAtStart]
public static class EulaPopUp_UGUI
{
    const float Height = 700;

    sealed record Document(string Title, string Body);

    static readonly Popup<Document> popup = new("EulaPopUp_UGUI", (o, document) =>
    {
        var panel = o.Popup(document.Title, width: 1080);
        var text = panel.List();
        text.Scroll().MaxHeight = Height;
        text.Paragraph(Utility.GetEnglishText(document.Body)).Align = Game.Current.Canvases.IsMirrored ? Align.End : Align.Start;
        panel.Answers().Button("Label_Close", kind: ButtonKind.Main, key: Key.Escape).Named("Close").Grow().Clicked +=
            () => RUDID_PanelManager.DeactivatePopUp(o);
    });

    /// <summary>Title and body are keys.</summary>
    public static void Open(string title, string body) => popup.Open(new(title, body));
}
