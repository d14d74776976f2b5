namespace Kestrova.World.Shapes;

/// <summary>What people carry on their backs.</summary>
static class BackGear
{
    const uint SleepingMatColour = 0x8a7d58;
    const uint Strap = 0x2c2a22;
    const uint RadioColour = 0x3f4433;
    const uint Navy = 0x3c4a55;
    const uint White = 0xe4e8ea;
    const uint Rocket = 0x4c5a34;

    /// <summary>A pack with side pockets and a rolled mat on top.</summary>
    public static void Pack(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(Tint.WithBrightness(outfit.Vest, 1.12f), Surface.Fabric, heat: 0.52f)
        .Box(0, 1.06f, -0.235f, 0.32f, 0.4f, 0.2f, topWidthFactor: 0.9f, topDepthFactor: 0.75f, shiftZ: 0.01f)
        .AddDetails(details => details
            .Box(0, 1.08f, -0.35f, 0.2f, 0.17f, 0.06f, topWidthFactor: 0.9f, topDepthFactor: 0.6f, shiftZ: 0.01f, hasBottom: true)
            .MirroredBoxes(0.185f, 1.1f, -0.22f, 0.06f, 0.18f, 0.12f, topDepthFactor: 0.8f)
            .SetMaterial(SleepingMatColour, Surface.Fabric, heat: 0.45f)
            .Cylinder(new(-0.19f, 1.5f, -0.22f), new(0.19f, 1.5f, -0.22f), 0.06f, 0.06f, sides: 7)
            .SetMaterial(Strap, Surface.Fabric, heat: 0.5f)
            .MirroredBoxes(0.09f, 1.05f, -0.245f, 0.025f, 0.47f, 0.215f));

    /// <summary>A radio with its aerial, over a small pack.</summary>
    public static void Radio(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(RadioColour, Surface.Plain, heat: 0.6f)
        .Box(0, 1.16f, -0.23f, 0.3f, 0.3f, 0.17f, topWidthFactor: 0.95f)
        .AddDetails(details => details
            .Box(0, 1.02f, -0.21f, 0.26f, 0.14f, 0.13f)
            .SetMaterial(Tint.WithBrightness(RadioColour, 0.55f), Surface.Plain, heat: 0.6f)
            .Box(0.05f, 1.46f, -0.23f, 0.14f, 0.03f, 0.1f)
            .Cylinder(new(-0.12f, 1.44f, -0.25f), new(-0.16f, 2.15f, -0.33f), 0.011f, 0.006f, sides: 4));

    /// <summary>Marines carry a large square pack with a white panel, which is heated, so that pilots know them from above.</summary>
    public static void MarinePack(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(Navy, Surface.Fabric, heat: 0.5f)
        .Box(0, 1, -0.29f, 0.42f, 0.56f, 0.28f, topWidthFactor: 0.96f, hasTop: false)
        .SetMaterial(White, Surface.Fabric, heat: 1)
        .Box(0, 1.56f, -0.29f, 0.42f, 0.035f, 0.29f)
        .AddDetails(details => details
            .SetMaterial(Tint.WithBrightness(Navy, 0.85f), Surface.Fabric, heat: 0.48f)
            .Box(0, 1.04f, -0.455f, 0.26f, 0.2f, 0.07f, topDepthFactor: 0.6f, shiftZ: 0.01f, hasBottom: true)
            .MirroredBoxes(0.235f, 1.05f, -0.28f, 0.06f, 0.24f, 0.16f)
            .SetMaterial(0x222222, Surface.Plain)
            .Cylinder(new(-0.19f, 1.5f, -0.4f), new(-0.24f, 2.25f, -0.46f), 0.012f, 0.006f, sides: 4));

    public static void SpareRockets(MeshBuilder mesh, Outfit outfit)
    {
        var sides = mesh.IsLowDetail ? 3 : 7;
        mesh.SetMaterial(0x574330, Surface.Fabric, heat: 0.45f)
            .Box(0, 1, -0.2f, 0.28f, 0.34f, 0.13f, topWidthFactor: 1.1f)
            .SetMaterial(Rocket, Surface.Plain, heat: 0.4f);
        foreach (var side in Sides.Both)
        {
            var foot = new Vector3(side * 0.07f, 1.1f, -0.2f);
            var neck = new Vector3(side * 0.13f, 1.72f, -0.23f);
            var tip = new Vector3(side * 0.147f, 1.92f, -0.24f);
            mesh.Cylinder(foot, neck, 0.04f, 0.055f, sides, caps: false).Cylinder(neck, tip, 0.055f, 0.008f, sides, caps: false);
        }
    }

    /// <summary>All that somebody could take along.</summary>
    public static void Bundle(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(0x9a5f38, Surface.Fabric, heat: 0.42f)
        .Cylinder(new(-0.26f, 1.46f, -0.21f), new(0.26f, 1.46f, -0.21f), 0.1f, 0.1f, sides: mesh.IsLowDetail ? 5 : 8)
        .Box(0, 1.02f, -0.22f, 0.34f, 0.36f, 0.2f, topWidthFactor: 0.9f, topDepthFactor: 0.8f)
        .AddDetails(straps => straps.SetMaterial(0x4b3020, Surface.Fabric, heat: 0.42f).MirroredBoxes(0.1f, 1, -0.225f, 0.03f, 0.4f, 0.215f));

    /// <summary>A tall frame with a rolled mat across and a pan that swings from it.</summary>
    public static void TrekkingPack(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(0xd0542c, Surface.Fabric, heat: 0.45f)
        .Box(0, 1.02f, -0.25f, 0.36f, 0.72f, 0.24f, topWidthFactor: 0.85f, topDepthFactor: 0.8f)
        .SetMaterial(0x3f8f95, Surface.Fabric, heat: 0.42f)
        .Cylinder(new(-0.34f, 0.96f, -0.26f), new(0.34f, 0.96f, -0.26f), 0.095f, 0.095f, sides: mesh.IsLowDetail ? 5 : 8)
        .AddDetails(details => details
            .SetMaterial(0x8f3a20, Surface.Fabric, heat: 0.44f)
            .Box(0, 1.12f, -0.385f, 0.24f, 0.26f, 0.07f, topDepthFactor: 0.6f)
            .Box(0, 1.7f, -0.25f, 0.33f, 0.06f, 0.23f, topWidthFactor: 0.8f, topDepthFactor: 0.7f)
            .SetMaterial(0x9a9a96, Surface.Paint, heat: 0.4f)
            .Cylinder(new(0.2f, 1.3f, -0.3f), new(0.23f, 1.3f, -0.3f), 0.07f, 0.07f, sides: 8));
}
