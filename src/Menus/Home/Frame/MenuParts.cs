namespace Kestrova;

/// <summary>Small parts that screens of several folders use.</summary>
static class MenuParts
{
    /// <summary>Adds a heading with a line below it, for titles that change. Returns the row for the heading's contents.</summary>
    public static SceneObject PanelHead(this SceneObject panel)
    {
        var head = panel.Pad(Look.Padding, 8, Look.Padding, Look.Padding).Column(4).Named("Head");
        var row = head.Row(12).Height(48);
        head.Hairline();
        return row;
    }

    /// <summary>Marks the player among others.</summary>
    public static SceneObject YouTag(this SceneObject o) => o.Tag("Event_You").Named("You");
}
