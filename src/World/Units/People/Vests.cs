namespace Kestrova.World.Shapes;

/// <summary>What people wear over a shirt.</summary>
static class Vests
{
    const uint Strap = 0x33302a;
    const uint Brass = 0xb58a3c;
    const uint Bright = 0xe9ecd2;

    /// <summary>Shoulders of everything that is worn over a shirt, wide enough for it.</summary>
    public static Ring[] Shoulders =>
        [new(1.34f, 0.208f, 0.15f), new(1.455f, 0.2f, 0.132f, IsDetail: true), new(1.535f, 0.1f, 0.09f, Z: -0.008f)];

    /// <summary>Plates before and behind, held by straps, with pouches and a radio.</summary>
    public static void Armour(MeshBuilder mesh, Outfit outfit)
    {
        var widthFactor = outfit.WidthFactor;
        mesh.SetMaterial(outfit.Vest, Surface.Fabric, heat: 0.55f * outfit.Warmth).Column(sides: 8, squareness: 0.7f,
        [
            new(1.05f, 0.165f * widthFactor, 0.135f),
            new(1.36f, 0.178f * widthFactor, 0.155f, IsDetail: true),
            new(1.43f, 0.14f * widthFactor, 0.125f),
        ], hasTop: true);
        mesh.AddDetails(details =>
        {
            details.MirroredBoxes(0.115f * widthFactor, 1.38f, 0, 0.055f, 0.115f, 0.25f, topDepthFactor: 0.6f);
            AddPouches(details, outfit);
            AddRadio(details, 0.1f * widthFactor);
            AddBelt(details, outfit);
        });
    }

    static void AddPouches(MeshBuilder mesh, Outfit outfit)
    {
        mesh.SetMaterial(Tint.WithBrightness(outfit.Vest, 1.25f), Surface.Fabric, heat: 0.52f * outfit.Warmth);
        for (var i = -1; i <= 1; i++)
            mesh.Box(i * 0.088f * outfit.WidthFactor, 1.09f, 0.168f, 0.076f, 0.135f, 0.055f, topDepthFactor: 0.8f, hasBottom: true);

        mesh.Box(0.19f * outfit.WidthFactor, 1.06f, 0.02f, 0.05f, 0.13f, 0.12f, hasBottom: true);
    }

    static void AddRadio(MeshBuilder mesh, float x) => mesh
        .SetMaterial(0x1d1f1c, Surface.Plain, heat: 0.5f)
        .Box(x, 1.26f, 0.165f, 0.05f, 0.12f, 0.035f)
        .Cylinder(new(x + 0.015f, 1.38f, 0.16f), new(x + 0.025f, 1.56f, 0.14f), 0.007f, 0.005f, sides: 3);

    /// <summary>A belt with a bottle and a holster, and pads for the knees.</summary>
    static void AddBelt(MeshBuilder mesh, Outfit outfit)
    {
        var widthFactor = outfit.WidthFactor;
        mesh.Follow(Bone.Hips).SetMaterial(Strap, Surface.Fabric, heat: 0.52f)
            .Column(sides: 8, squareness: 0.3f, [new(0.965f, 0.17f * widthFactor, 0.127f), new(1.01f, 0.163f * widthFactor, 0.122f)])
            .SetMaterial(Tint.WithBrightness(outfit.Vest, 1.15f), Surface.Fabric, heat: 0.52f)
            .Box(-0.185f * widthFactor, 0.86f, 0, 0.055f, 0.15f, 0.11f, hasBottom: true)
            .Box(0.14f * widthFactor, 0.9f, -0.12f, 0.1f, 0.12f, 0.06f, hasBottom: true);
        foreach (var side in Sides.Both)
            mesh.Follow(side < 0 ? Bone.RightShin : Bone.LeftShin)
                .Box(side * 0.11f, 0.45f, 0.065f, 0.09f, 0.11f, 0.03f, topDepthFactor: 0.7f, hasBottom: true);
    }

    /// <summary>Open over the belly.</summary>
    public static void Waistcoat(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(outfit.Vest, Surface.Fabric, heat: 0.6f * outfit.Warmth)
        .Column(sides: 8, squareness: 0.3f, [new(0.97f, 0.176f, 0.138f), .. Shoulders], hasTop: true)
        .AddDetails(opening => opening.SetMaterial(outfit.Uniform, Surface.Fabric, heat: 0.7f * outfit.Warmth)
            .Box(0, 0.985f, 0.115f, 0.09f, 0.44f, 0.06f, topWidthFactor: 0.5f, topDepthFactor: 0.9f));

    /// <summary>Rounds in a belt across the chest.</summary>
    public static void Bandolier(MeshBuilder mesh, Outfit outfit)
    {
        const int rounds = 9;
        Waistcoat(mesh, outfit);
        mesh.AddDetails(belt =>
        {
            for (var i = 0; i < rounds; i++)
                belt.SetMaterial(i % 2 == 0 ? Strap : Brass, Surface.Plain, heat: 0.5f)
                    .Box(-0.15f + i * 0.036f, 1.4f - i * 0.042f, 0.128f + 0.022f * MathF.Sin(i * 0.4f), 0.045f, 0.05f, 0.04f, hasBottom: true);
        });
    }

    /// <summary>Orange with bright stripes, and a tool box that hangs from the hip.</summary>
    public static void WorkVest(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(outfit.Vest, Surface.Fabric, heat: 0.6f * outfit.Warmth)
        .Column(sides: 8, squareness: 0.3f, [new(0.96f, 0.184f, 0.142f), .. Shoulders], hasTop: true)
        .AddDetails(stripes => stripes.SetMaterial(Bright, Surface.Plain, heat: 0.55f, glow: 0.05f)
            .Column(sides: 8, squareness: 0.3f, [new(1.08f, 0.202f, 0.156f), new(1.12f, 0.204f, 0.157f)])
            .Column(sides: 8, squareness: 0.3f, [new(1.2f, 0.21f, 0.16f), new(1.24f, 0.213f, 0.161f)])
            .MirroredBoxes(0.1f, 1.24f, 0, 0.04f, 0.13f, 0.325f)
            .MirroredBoxes(0.1f, 1.37f, 0, 0.04f, 0.17f, 0.325f, topDepthFactor: 0.74f))
        .Follow(Bone.Hips).SetMaterial(0xb03020, Surface.Plain, heat: 0.35f)
        .Box(0.25f, 0.74f, -0.02f, 0.12f, 0.2f, 0.32f)
        .AddDetails(handle => handle.SetMaterial(0x2a2a28, Surface.Plain).Box(0.25f, 0.94f, -0.02f, 0.03f, 0.04f, 0.2f));

    /// <summary>Collar, hem, buttons, a pocket and a phone on the belt: what a plain shirt needs when it is seen from near.</summary>
    public static void Shirt(MeshBuilder mesh, Outfit outfit) => mesh.AddDetails(shirt => shirt
        .SetMaterial(Tint.WithBrightness(outfit.Uniform, 0.88f), Surface.Fabric, heat: 0.68f * outfit.Warmth)
        .Column(sides: 8, squareness: 0.3f, [new(0.9f, 0.196f * outfit.WidthFactor, 0.146f), new(1.04f, 0.163f * outfit.WidthFactor, 0.122f)])
        .Column(sides: 8, squareness: 0.1f, [new(1.49f, 0.1f, 0.09f, Z: -0.006f), new(1.535f, 0.068f, 0.074f, Z: -0.008f)])
        .Box(0, 1.02f, 0.104f, 0.022f, 0.42f, 0.03f, topDepthFactor: 0.8f, shiftZ: 0.008f)
        .Box(0.085f, 1.26f, 0.118f, 0.07f, 0.075f, 0.02f)
        .Follow(Bone.Hips).SetMaterial(0x2b2018, Surface.Plain, heat: 0.6f)
        .Box(-0.19f * outfit.WidthFactor, 0.82f, 0.02f, 0.03f, 0.13f, 0.1f));
}
