namespace Kestrova.World.Shapes;

/// <summary>A forty-foot container.</summary>
static class Container
{
    public static MeshData Build(uint colour)
    {
        var container = new MeshBuilder();
        container.SetMaterial(colour, Surface.Corrugated, heat: 0.42f).Box(0, 0, 0, 2.44f, 2.59f, 12.2f);
        container.SetMaterial(colour, Surface.Plain, heat: 0.42f);
        foreach (var side in Sides.Both)
        {
            container.Box(side * 1.2f, 0, 0, 0.12f, 0.2f, 12.25f).Box(side * 1.2f, 2.42f, 0, 0.12f, 0.2f, 12.25f);
            foreach (var end in Sides.Both)
                container.Box(side * 1.2f, 0, end * 6.08f, 0.14f, 2.62f, 0.14f);

            container.SetMaterial(0xbdbdb6, Surface.Plain).Box(side * 0.4f, 0.15f, 6.14f, 0.05f, 2.3f, 0.05f);
        }

        return container.Bake(new(SkyRayCount: 24, Reach: 3));
    }
}
