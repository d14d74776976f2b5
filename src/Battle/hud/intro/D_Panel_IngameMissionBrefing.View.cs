namespace Kestrova;

[Templates]
partial class D_Panel_IngameMissionBrefing
{
    /// Who may have something to say, in the order in which they speak, and their patches.
    static readonly (string Name, string Icon, int Colours)[] cast =
        [("Goeldner", "star", 0), ("Tann", "soldier", 1), ("Reck", "plus", 5), ("Lexi", "repair", 4)];

    static readonly Popup<Ask> popup = new("CanvasIngameMissionBrefingPopUp_UGUI", (o, ask) =>
    {
        var it = o.Add<D_Panel_IngameMissionBrefing>(p => p.answer = ask.Answer);
        var mission = PersistentDataManager.GetCurrentMissionStaticData();
        var panel = o.Popup(mission?.nameKey ?? "Label_Briefing", width: 1080);
        if (mission != null)
            panel.Fact(Utility.GetSpriteType(mission.type), D_Panel_IngameMissionInfo.Place(mission));
        var speeches = Speeches(ask.Text).ToList();
        foreach (var ((name, icon, colours), words) in speeches)
        {
            var row = panel.Row(28, Align.Start).Named(name);
            row.Patch(icon, colours, size: 104);
            var speech = row.Column(6).Grow();
            speech.Text($"Label_{name}", Font.Label, Look.Text2);
            speech.Paragraph(words, Look.Text);
        }
        panel.Rule();
        D_Panel_IngameMissionInfo.ListGoals(panel, ask.Text, isTold: speeches.Exists(speech => speech.Words == ask.Text));
        panel.Answers().Button("Label_Start", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += () => it.OnExit();
    });

    /// What somebody says of an order has its key with his name behind it. Where nobody does, the colonel reads it out.
    static IEnumerable<((string, string, int) Speaker, string Words)> Speeches(string order) => cast
        .Select(speaker => (Speaker: speaker, Words: $"{order}_{speaker.Name}"))
        .Where(speech => LocalizationPlatform.GetTranslatedText(speech.Words, "") != "")
        .DefaultIfEmpty((cast[0], order));
}
