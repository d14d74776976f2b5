namespace Kestrova;

partial class MissionRightPanel
{
    public static void Build(SceneObject o)
    {
        var it = o.Add<MissionRightPanel>();
        o.Hairline();
        var head = o.Row(16).Named("Heading");
        it.heading = head.Text("", Font.Small, Look.Text2).Grow();
        it.status = head.Text("", Font.Small, Look.Bad, Align.End);
        it.advised = o.Column(6).Named("Advice").Add<RecommendedPanelScript>();

        var start = o.Row(12, Align.Stretch).Pad(0, 6, 0, 0).Height(78);
        var hangar = start.Button("", "hangar", key: Key.H).Width(84);
        hangar.Tip = "Label_ToHangar";
        hangar.Clicked = ToHangar;
        it.play = start.Button("Label_Start", kind: ButtonKind.Main, key: Key.Enter).Grow();
        it.play.Font = Font.PanelTitle;
        it.play.Clicked = it.OnPlayButtonPress;
        it.Refresh();
    }
}
