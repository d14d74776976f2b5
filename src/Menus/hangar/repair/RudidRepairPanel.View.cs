namespace Kestrova;

partial class RudidRepairPanel
{
    SceneObject block = null!;
    HealthLine health = null!;
    Text time = null!;
    Button button = null!;

    /// <summary>Builds the panel. With a key, its button also has its word.</summary>
    public static RudidRepairPanel Build(SceneObject o, Key key = Key.None)
    {
        var it = o.Add<RudidRepairPanel>();
        it.block = o.Row(16).Named("Repair").Height(60);
        var facts = it.block.Column(0).Width(0).Grow();   // what the button leaves
        it.health = facts.HealthLine();
        it.time = facts.Text("", Font.Small, Look.Text2).Named("Time");
        it.button = it.block.Button(key == Key.None ? "" : "Label_Repair", "repair", key: key).Height(56);
        if (key == Key.None)
            it.button.Width(148);

        it.button.Tip = "Label_Repair";
        it.button.Clicked = it.OnclickRudidRepair;
        return it;
    }
}
