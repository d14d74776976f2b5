namespace Kestrova.World.Shapes;

/// <summary>What people work with: a ladder of seven metres, a hole in a wall with a beam across it, and a crane's ropes.</summary>
static class WorkThings
{
    const float Height = 7;
    const float Width = 0.7f;

    public static MeshData Ladder()
    {
        var ladder = new MeshBuilder().SetMaterial(0xb08a55, Surface.Wood);
        foreach (var side in Sides.Both)
            ladder.Box(side * Width / 2, 0, 0, 0.1f, Height, 0.1f);

        for (var y = 0.4f; y < Height; y += 0.4f)
            ladder.Box(0, y, 0, Width, 0.07f, 0.07f);

        return ladder.Bake();
    }

    /// <summary>One metre of the ropes that lead up from a container's corners.</summary>
    public static MeshData Ropes()
    {
        var ropes = new MeshBuilder().SetMaterial(0x1f2022, Surface.Plain);
        foreach (var x in Sides.Both)
            foreach (var z in Sides.Both)
                ropes.Cylinder(new(x * 0.9f, 0, z * 2), new(x * 0.9f, 1, z * 2), 0.05f, 0.05f, sides: 3, caps: false);

        return ropes.Bake();
    }

    public static MeshData BoardedHole() => new MeshBuilder()
        .SetMaterial(0x2b2622, Surface.Plain).Box(0, -1, -0.1f, 2.2f, 2, 0.12f, topWidthFactor: 0.8f)
        .SetMaterial(0xb08a55, Surface.Wood).Box(0, -0.2f, 0.05f, 3, 0.3f, 0.22f).Box(-0.5f, -0.9f, 0.03f, 0.25f, 1.8f, 0.12f)
        .Bake();
}
