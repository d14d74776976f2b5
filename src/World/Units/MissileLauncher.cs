namespace Kestrova.World.Shapes;

/// <summary>Four white missiles on tracks, and a radar panel.</summary>
static class MissileLauncher
{
    const uint Colour = 0x7c7a58;

    /// <summary>Where the launcher turns.</summary>
    public static readonly Vector3 Ring = new(0, 1.5f, -0.5f);

    /// <summary>Where the rails rise.</summary>
    public static readonly Vector3 Trunnions = new(0, 0.85f, 0.15f);

    public static MeshData Hull()
    {
        var launcher = new MeshBuilder();
        VehicleParts.AddTracks(launcher, 1.25f, length: 6.4f, height: 0.95f, width: 0.5f, wheels: 6);
        return launcher.SetMaterial(Colour, Surface.Camouflage, heat: 0.42f)
            .ExtrudeOutline(0, (3.2f, 0.9f, 1.3f), (2.6f, 1.55f, 1.4f), (-3.1f, 1.55f, 1.4f),
                (-3.2f, 0.7f, 1.3f), (-2.6f, 0.45f, 1), (2.7f, 0.45f, 1))
            .BeginPartsWithoutShadow()
            .SetMaterial(0x26241f, Surface.Corrugated, heat: 0.95f).Box(0.6f, 1.55f, 1.9f, 1.1f, 0.05f, 0.8f)
            .SetMaterial(0x22292c, Surface.Glass).Box(-0.7f, 1.3f, 2.78f, 0.8f, 0.2f, 0.1f, shiftZ: -0.1f)
            .Bake(new(SkyRayCount: 40, Reach: 2.5f));
    }

    public static MeshData Mount() => new MeshBuilder()
        .SetMaterial(Colour, Surface.Camouflage, heat: 0.42f)
        .Cylinder(new(0, 0, 0), new(0, 0.35f, 0), 1.05f, 0.9f, sides: 10)
        .Box(0, 0.3f, 0.1f, 1.1f, 0.9f, 1.4f, topWidthFactor: 0.9f, topDepthFactor: 0.8f)
        .SetMaterial(0x4a4d3c, Surface.Plain, heat: 0.4f).Cylinder(new(0, 1.25f, -0.25f), new(0, 1.55f, -0.3f), 0.1f, 0.1f, sides: 5)
        .SetMaterial(0x8a8870, Surface.Corrugated, heat: 0.45f).Box(0, 1.5f, -0.25f, 2.0f, 0.75f, 0.14f, topWidthFactor: 0.85f, shiftZ: -0.25f)
        .Bake(new(SkyRayCount: 30, Reach: 2, OnGround: false));

    public static MeshData Rails()
    {
        var rails = new MeshBuilder();
        foreach (var side in Sides.Both)
        {
            rails.SetMaterial(0x55543c, heat: 0.4f).Box(side * 1.0f, -0.35f, -0.2f, 0.8f, 0.1f, 2.6f);
            for (var i = 0; i < 2; i++)
                AddMissile(rails, side * (0.8f + i * 0.42f));
        }

        return rails.Bake(new(SkyRayCount: 30, Reach: 1.5f, OnGround: false));
    }

    static void AddMissile(MeshBuilder rails, float x) => rails
        .SetMaterial(0xe2ddcc, Surface.Plain, heat: 0.38f)
        .Cylinder(new(x, -0.05f, -1.5f), new(x, -0.05f, 1.5f), 0.15f, 0.15f, sides: 7)
        .Cylinder(new(x, -0.05f, 1.5f), new(x, -0.05f, 2.15f), 0.15f, 0.02f, sides: 7)
        .SetMaterial(0xa03a28, Surface.Plain, heat: 0.38f)
        .Box(x, -0.28f, -1.25f, 0.05f, 0.46f, 0.4f).Box(x, -0.08f, -1.25f, 0.46f, 0.05f, 0.4f);
}
