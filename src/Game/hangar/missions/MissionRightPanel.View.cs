namespace Kestrova;

partial class MissionRightPanel
{
    public static void Build(SceneObject o)
    {
        var it = o.Add<MissionRightPanel>();
        var drone = PersistentDataManager.GetSelectedRudid();
        o.Fact("drone", drone?.nameKey ?? "", colour: Look.Text);
        RudidRepairPanel.Build(o).OnSetRudidRepairData(drone);
        it.heading = o.Text("", Font.Value);
        it.status = o.Text("", colour: Look.Bad);
        it.play = o.Button("Label_Start", kind: ButtonKind.Main, key: Key.Enter).Height(72);
        it.play.Clicked += it.OnPlayButtonPress;
        it.Refresh();
    }
}
