namespace Kestrova.World.Shapes;

static class Helmets
{
    const uint Dust = 0x8f7f5c;

    /// <summary>Low over the ears, tilted a little, with a band and a strap under the chin.</summary>
    public static void Helmet(MeshBuilder mesh, Outfit outfit) => mesh
        .AddTransformed(Matrix4x4.CreateRotationX(-0.1f) * Matrix4x4.CreateTranslation(0, 1.66f, -0.008f), helmet => AddShell(helmet, outfit))
        .AddDetails(strap => strap.SetMaterial(0x2c2a22, Surface.Fabric, heat: 0.8f)
            .MirroredBoxes(0.082f, 1.575f, 0.03f, 0.012f, 0.1f, 0.022f, shiftX: 0.012f)
            .Box(0, 1.565f, 0.06f, 0.1f, 0.016f, 0.07f, hasBottom: true));

    static void AddShell(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(outfit.Vest, Surface.Fabric, heat: 0.72f)
        .Column(sides: 8, squareness: 0.1f,
        [
            new(-0.005f, 0.124f, 0.152f),
            new(0.02f, 0.113f, 0.136f, IsDetail: true),
            new(0.09f, 0.108f, 0.13f, IsDetail: true),
            new(0.145f, 0.078f, 0.094f),
            new(0.172f, 0.036f, 0.044f, IsDetail: true),
        ], hasTop: true)
        .AddDetails(band => band.SetMaterial(Tint.WithBrightness(outfit.Vest, 0.62f), Surface.Fabric, heat: 0.7f)
            .Column(sides: 8, squareness: 0.1f, [new(0.03f, 0.1145f, 0.1375f), new(0.056f, 0.1135f, 0.1365f)]));

    /// <summary>A helmet with goggles pushed up, ear cups, and a mount for night sights.</summary>
    public static void WithGoggles(MeshBuilder mesh, Outfit outfit)
    {
        Helmet(mesh, outfit);
        mesh.AddDetails(extras => extras
            .SetMaterial(0x15191c, Surface.Glass, heat: 0.6f)
            .Box(0, 1.715f, 0.135f, 0.15f, 0.05f, 0.05f, topWidthFactor: 0.9f, topDepthFactor: 0.6f, shiftZ: -0.02f)
            .SetMaterial(0x23282b, Surface.Plain, heat: 0.6f)
            .Box(0, 1.775f, 0.112f, 0.04f, 0.05f, 0.04f)
            .MirroredBoxes(0.115f, 1.64f, 0, 0.034f, 0.09f, 0.08f));
    }

    /// <summary>A helmet, and a scarf round the neck against dust.</summary>
    public static void WithScarf(MeshBuilder mesh, Outfit outfit)
    {
        Helmet(mesh, outfit);
        AddNeckScarf(mesh.SetMaterial(Dust, Surface.Fabric, heat: 0.7f));
    }

    /// <summary>Cloth wound round neck and chin.</summary>
    public static MeshBuilder AddNeckScarf(MeshBuilder mesh) => mesh.Column(sides: 8, squareness: 0.1f,
    [
        new(1.49f, 0.13f, 0.125f, Z: 0.005f),
        new(1.55f, 0.12f, 0.125f, Z: 0.01f, IsDetail: true),
        new(1.62f, 0.088f, 0.106f, Z: 0.01f),
    ]);
}
