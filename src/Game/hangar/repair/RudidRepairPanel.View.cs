namespace Kestrova;

partial class RudidRepairPanel
{
    SceneObject block = null!;
    HealthLine health = null!;
    Text time = null!;
    Button button = null!;

    public static RudidRepairPanel Build(SceneObject o)
    {
        var it = o.Add<RudidRepairPanel>();
        it.block = o.Row(20).Named("Repair");
        var facts = it.block.Column(10).Grow();
        it.health = facts.HealthLine();
        it.time = facts.Fact("timer", "");
        it.button = it.block.Button("", "repair").Width(176);
        it.button.Tip = "Label_Repair";
        it.button.Clicked += it.OnclickRudidRepair;
        return it;
    }
}
