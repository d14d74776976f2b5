namespace Kestrova.World.Shapes;

/// <summary>All headgear but <see cref="Helmets"/>.</summary>
static class Hats
{
    const uint Leather = 0x5c3d28;
    const uint Straw = 0xdcc78c;
    const uint Yellow = 0xf0c020;
    const uint Gold = 0xd9b44a;
    const uint Red = 0xa02a20;

    /// <summary>Soft, with a short brim all round.</summary>
    public static void FieldCap(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(outfit.Vest, Surface.Fabric, heat: 0.7f)
        .Column(sides: 8, squareness: 0, [new(1.695f, 0.17f, 0.185f), new(1.725f, 0.108f, 0.125f)])
        .Column(sides: 8, squareness: 0.1f, [new(1.715f, 0.108f, 0.125f), new(1.8f, 0.098f, 0.112f), new(1.825f, 0.06f, 0.075f)], hasTop: true);

    /// <summary>Wound round head and neck; an end hangs down the back.</summary>
    public static void Scarf(MeshBuilder mesh, Outfit outfit)
    {
        mesh.SetMaterial(0x34302a, Surface.Fabric, heat: 0.75f).Column(sides: 8, squareness: 0.1f,
        [
            new(1.69f, 0.104f, 0.12f, Z: -0.012f),
            new(1.72f, 0.112f, 0.128f, Z: -0.01f, IsDetail: true),
            new(1.79f, 0.096f, 0.112f, Z: -0.014f),
            new(1.83f, 0.04f, 0.05f, Z: -0.02f),
        ], hasTop: true);
        Helmets.AddNeckScarf(mesh.SetMaterial(0x3d382f, Surface.Fabric, heat: 0.7f))
            .AddDetails(end => end.Box(0.03f, 1.26f, -0.15f, 0.12f, 0.3f, 0.03f, topWidthFactor: 0.7f, shiftZ: 0.03f));
    }

    public static void HardHat(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(Yellow, Surface.Plain, heat: 0.6f)
        .Column(sides: 8, squareness: 0.1f,
        [
            new(1.705f, 0.142f, 0.17f, Z: 0.012f),
            new(1.722f, 0.118f, 0.14f, IsDetail: true),
            new(1.79f, 0.104f, 0.122f),
            new(1.845f, 0.05f, 0.06f),
        ], hasTop: true, hasBottom: true)
        .AddDetails(ridge => ridge.Box(0, 1.79f, 0, 0.03f, 0.072f, 0.25f, topDepthFactor: 0.45f));

    /// <summary>Leather, with a wide brim.</summary>
    public static void WideBrim(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(Leather, Surface.Fabric, heat: 0.6f)
        .Column(sides: 8, squareness: 0, [new(1.715f, 0.15f, 0.17f), new(1.74f, 0.25f, 0.26f)], hasTop: true, hasBottom: true)
        .Column(sides: 8, squareness: 0.1f, [new(1.725f, 0.118f, 0.135f), new(1.83f, 0.1f, 0.118f), new(1.875f, 0.062f, 0.085f)], hasTop: true)
        .AddDetails(band => band.SetMaterial(Tint.WithBrightness(Leather, 0.45f), Surface.Plain, heat: 0.6f)
            .Column(sides: 8, squareness: 0.1f, [new(1.742f, 0.12f, 0.137f), new(1.768f, 0.117f, 0.134f)]));

    public static void SunHat(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(Straw, Surface.Fabric, heat: 0.5f)
        .Column(sides: 8, squareness: 0, [new(1.7f, 0.23f, 0.24f), new(1.73f, 0.16f, 0.17f)], hasTop: true, hasBottom: true)
        .Column(sides: 8, squareness: 0.1f, [new(1.72f, 0.115f, 0.132f), new(1.83f, 0.085f, 0.1f)], hasTop: true);

    /// <summary>Tall, with a shield and a red band, as officers of the Column wear.</summary>
    public static void OfficersCap(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(Red, Surface.Fabric, heat: 0.7f)
        .Column(sides: 8, squareness: 0.1f, [new(1.69f, 0.1f, 0.118f), new(1.745f, 0.102f, 0.12f)])
        .SetMaterial(outfit.Uniform, Surface.Fabric, heat: 0.65f)
        .Column(sides: 8, squareness: 0, [new(1.745f, 0.102f, 0.12f), new(1.81f, 0.16f, 0.17f, Z: 0.01f), new(1.83f, 0.13f, 0.14f, Z: 0.005f)], hasTop: true)
        .SetMaterial(0x111111, heat: 0.6f).Box(0, 1.685f, 0.14f, 0.17f, 0.016f, 0.1f, topWidthFactor: 0.96f, shiftZ: -0.02f)
        .AddDetails(badge => badge.SetMaterial(Gold, heat: 0.6f).Box(0, 1.75f, 0.13f, 0.04f, 0.05f, 0.03f, topWidthFactor: 0.5f, shiftZ: 0.02f));
}
