/*
 * Builds the lower card: a heading row with a warning at its end, the advice, and the buttons for
 * the hangar and the start. Refresh comes last because it uses the texts and the button; it hides
 * the empty heading row until there is advice.
 */
namespace Kestrova;

partial class MissionRightPanel
{
    public static void Build(SceneObject o)
    {
        var panel = o.Add<MissionRightPanel>();
        o.Hairline();
        var head = o.Row(16).Named("Heading");
        panel.heading = head.Text("", Font.Small, Look.SecondaryText).Grow();
        panel.status = head.Text("", Font.Small, Look.Bad, Align.End);
        panel.advicePanel = o.Column(6).Named("Advice").Add<RecommendedPanelScript>();

        var start = o.Row(12, Align.Stretch).Pad(0, 6, 0, 0).Height(78);
        var hangar = start.Button("", "hangar", key: Key.H).Width(84);
        hangar.Tip = "Label_ToHangar";
        hangar.Clicked = ToHangar;
        panel.playButton = start.Button("Label_Start", kind: ButtonKind.Main, key: Key.Enter).Grow();
        panel.playButton.Font = Font.PanelTitle;
        panel.playButton.Clicked = panel.OnPlayButtonPress;
        panel.Refresh();
    }
}
