namespace Kestrova.World.Shapes;

/// <summary>A hood that falls into a cloak to the knees, hung with rags. It hides warmth, but not all of it.</summary>
static class GhostCloak
{
    const float Heat = 0.5f;

    static readonly uint[] rags = [0x55603f, 0x474c33, 0x60573f];

    public static void Add(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(outfit.Uniform, Surface.Fabric, Heat)
        .Column(sides: 8, squareness: 0.1f,
        [
            new(1.48f, 0.19f, 0.15f, Z: -0.03f),
            new(1.62f, 0.13f, 0.14f, Z: -0.03f),
            new(1.76f, 0.125f, 0.145f, Z: -0.014f),
            new(1.87f, 0.04f, 0.05f, Z: -0.05f),
        ], hasTop: true)
        .AddDetails(face => face.SetMaterial(0x14160f, Surface.Plain, heat: 0.9f)
            .Box(0, 1.56f, 0.1f, 0.15f, 0.17f, 0.085f, topWidthFactor: 0.8f, topDepthFactor: 0.9f))
        .Follow(Bone.Chest)
        .SetMaterial(Tint.WithBrightness(outfit.Uniform, 0.9f), Surface.Fabric, Heat)
        .Column(sides: 8, squareness: 0.3f,
        [
            new(0.62f, 0.3f, 0.12f, Z: -0.2f),
            new(1.1f, 0.27f, 0.14f, Z: -0.1f),
            new(1.47f, 0.22f, 0.14f, Z: -0.02f),
            new(1.54f, 0.1f, 0.09f),
        ], hasTop: true)
        .AddDetails(AddRags);

    static void AddRags(MeshBuilder mesh)
    {
        for (var i = 0; i < 12; i++)
        {
            var column = i % 4 - 1.5f;
            var row = i / 4;
            mesh.SetMaterial(rags[i % 3], Surface.Fabric, Heat)
                .Box(column * 0.13f + row * 0.03f, 0.66f + row * 0.26f, -0.33f + row * 0.045f, 0.1f, 0.2f, 0.03f, topWidthFactor: 0.5f, shiftZ: 0.04f);
        }
    }
}
