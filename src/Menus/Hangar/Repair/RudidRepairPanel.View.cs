namespace Kestrova;

partial class RudidRepairPanel
{
    SceneObject block = null!;
    HealthLine health = null!;
    Text time = null!;
    Button button = null!;

    /// <summary>Builds the panel. With a key, its button has a text beside the icon.</summary>
    public static RudidRepairPanel Build(SceneObject o, Key key = Key.None)
    {
        var panel = o.Add<RudidRepairPanel>();
        panel.block = o.Row(16).Named("Repair").Height(60);
        var facts = panel.block.Column(gap: 0).Width(0).Grow();   // fills the width that the button leaves
        panel.health = facts.HealthLine();
        panel.time = facts.Text("", Font.Small, Look.SecondaryText).Named("Time");
        panel.button = panel.block.Button(key == Key.None ? "" : "Label_Repair", "repair", key: key).Height(56);
        if (key == Key.None)
            panel.button.Width(148);

        panel.button.Tip = "Label_Repair";
        panel.button.Clicked = panel.OnclickRudidRepair;
        return panel;
    }
}
