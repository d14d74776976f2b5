namespace Kestrova.World;

/// <summary>All icons with their names.</summary>
[InitializedAtStart]
static class IconsPage
{
    public static readonly Scene Scene = new("Gallery/icons", () =>
    {
        var o = new SceneObject("Icons").Screen();
        o.Plate(PlateKind.Plain, new(0x10, 0x17, 0x1B)).Fill();
        var grid = o.Page().List().Pad(Look.Margin, Look.Margin).Grid(170, 116, 10, columns: 10);
        foreach (var name in Icons.Names)
        {
            var icon = grid.Column(10, Align.Centre, Align.Centre).Named(name);
            icon.Icon(name, 48, Look.GetIconColour(name, Look.PrimaryText));
            icon.Text(name, Font.Small, Look.SecondaryText);
        }
    });
}
