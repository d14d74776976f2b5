namespace Kestrova;

partial class MissionRightPanel
{
    public static void Build(SceneObject o)
    {
        var it = o.Add<MissionRightPanel>();
        it.repair = RudidRepairPanel.Build(o);
        var head = o.Row(12);
        it.heading = head.Text("", Font.Value).Grow();
        it.status = o.Text("", Font.Small, colour: Look.Bad);
        it.advised = o.Column(6).Named("Advice").Add<RecommendedPanelScript>();
        it.play = o.Button("Label_Start", kind: ButtonKind.Main, key: Key.Enter).Height(72);
        it.play.Clicked += it.OnPlayButtonPress;
        it.Refresh();
    }
}
