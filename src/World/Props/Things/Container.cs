namespace Kestrova.World.Shapes;

/// A forty-foot container.
static class Container
{
    public static MeshParts Build(uint colour)
    {
        var container = new MeshBuilder();
        container.Paint(colour, Surface.Corrugated, heat: .42f).Box(0, 0, 0, 2.44f, 2.59f, 12.2f);
        container.Paint(colour, Surface.Plain, heat: .42f);
        foreach (var side in Sides.Both)
        {
            container.Box(side * 1.2f, 0, 0, .12f, .2f, 12.25f).Box(side * 1.2f, 2.42f, 0, .12f, .2f, 12.25f);
            foreach (var end in Sides.Both)
                container.Box(side * 1.2f, 0, end * 6.08f, .14f, 2.62f, .14f);
            container.Paint(0xbdbdb6, Surface.Plain).Box(side * .4f, .15f, 6.14f, .05f, 2.3f, .05f);
        }
        return container.Bake(new(24, 3));
    }
}
