namespace Kestrova.World.Shapes;

/// <summary>A yard behind a wall with an open gate.</summary>
static class Compound
{
    const float Width = 26;
    const float Depth = 22;

    public static MeshData Build()
    {
        var yard = new MeshBuilder();
        AddWall(yard, 0, -Depth / 2, Width, 0.35f);
        foreach (var side in Sides.Both)
        {
            AddWall(yard, side * Width / 2, 0, 0.35f, Depth);
            AddWall(yard, side * (Width / 4 + 1.25f), Depth / 2, Width / 2 - 2.5f, 0.35f);
            AddWall(yard, side * 2.5f, Depth / 2, 0.7f, 0.7f);
        }

        yard.SetMaterial(0x43606a, Surface.Corrugated, heat: 0.4f)
            .Box(-1.6f, 0.1f, Depth / 2 + 0.9f, 0.08f, 2, 2).Box(1.6f, 0.1f, Depth / 2 + 0.9f, 0.08f, 2, 2);
        return yard.Bake(new(SkyRayCount: 24, Reach: 3));
    }

    static void AddWall(MeshBuilder yard, float x, float z, float width, float depth) => yard
        .SetMaterial(0xcbb38a, Surface.Plaster, heat: 0.48f).Box(x, 0, z, width, 2.3f, depth)
        .SetMaterial(0xcbb38a, Surface.Concrete, heat: 0.46f).Box(x, 2.3f, z, width + 0.1f, 0.14f, depth + 0.12f);
}
