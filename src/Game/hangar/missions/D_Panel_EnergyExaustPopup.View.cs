namespace Kestrova;

[Templates]
partial class D_Panel_EnergyExaustPopup
{
    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var (it, asked) = (o.Add<D_Panel_EnergyExaustPopup>(), request.Value);
        var panel = o.Popup(asked.Title, 560);
        panel.Paragraph(asked.Body, Look.Text);
        var facts = panel.Row(32);
        it.energy = facts.Fact("energy", "", font: Font.PanelTitle, colour: Look.Text).Named("Energy");
        it.next = facts.Fact("timer", "", colour: Look.Text).Named("Next");

        var answers = panel.Answers();
        if (asked.Yes is { } yes)
        {
            answers.Button("Label_NotNow", key: Key.Escape).Clicked += () => it.Answer(asked.No);
            answers.Button("Label_ToTheShop", "shop", ButtonKind.Main, Key.Enter).Grow().Clicked += () => it.Answer(yes);
        }
        else
            answers.Button("Label_GOT_IT", kind: ButtonKind.Main, key: Key.Escape).Grow().Clicked += () => it.Answer(asked.No);
    });
}
