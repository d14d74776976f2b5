namespace Kestrova.World.Shapes;

/// A yard behind a wall with an open gate.
static class Compound
{
    const float Width = 26, Depth = 22;

    public static MeshParts Build()
    {
        var yard = new MeshBuilder();
        foreach (var side in Sides.Both)
        {
            Wall(yard, side * Width / 2, 0, .35f, Depth);
            Wall(yard, 0, -Depth / 2, Width, .35f);
            Wall(yard, side * (Width / 4 + 1.25f), Depth / 2, Width / 2 - 2.5f, .35f);
            Wall(yard, side * 2.5f, Depth / 2, .7f, .7f);
        }
        yard.Paint(0x43606a, Surface.Corrugated, heat: .4f)
            .Box(-1.6f, .1f, Depth / 2 + .9f, .08f, 2, 2).Box(1.6f, .1f, Depth / 2 + .9f, .08f, 2, 2);
        return yard.Bake(new(24, 3));
    }

    static void Wall(MeshBuilder yard, float x, float z, float width, float depth) => yard
        .Paint(0xcbb38a, Surface.Plaster, heat: .48f).Box(x, 0, z, width, 2.3f, depth)
        .Paint(0xcbb38a, Surface.Concrete, heat: .46f).Box(x, 2.3f, z, width + .1f, .14f, depth + .12f);
}
