namespace Kestrova.World.Shapes;

/// <summary>What the infection has made of people.</summary>
static class Sickness
{
    const uint Blood = 0x48130f;
    const uint Boil = 0xb4c04a;

    /// <summary>Skin through torn cloth, and old blood.</summary>
    public static void Rags(MeshBuilder mesh, Outfit outfit) => mesh.AddDetails(torn => torn
        .SetMaterial(outfit.Skin, Surface.Plain, heat: 0.92f * outfit.Warmth)
        .Box(-0.07f, 1.2f, 0.108f, 0.11f, 0.16f, 0.03f, topWidthFactor: 0.5f, shiftX: 0.03f, shiftZ: 0.004f)
        .Box(0.07f, 1.05f, 0.092f, 0.07f, 0.09f, 0.03f, topWidthFactor: 0.4f)
        .Box(0.05f, 1.22f, -0.135f, 0.12f, 0.14f, 0.03f, topWidthFactor: 0.6f)
        .SetMaterial(Blood, Surface.Plain, heat: 0.6f)
        .Box(0.04f, 1.33f, 0.124f, 0.13f, 0.1f, 0.03f, topWidthFactor: 0.5f, shiftZ: -0.01f)
        .Box(-0.03f, 1.08f, 0.112f, 0.06f, 0.11f, 0.025f, topWidthFactor: 0.7f)
        .Follow(Bone.Head).Box(0.005f, 1.575f, 0.092f, 0.06f, 0.045f, 0.03f, topWidthFactor: 0.8f)
        .Follow(Bone.RightForearm).Box(-0.25f, 0.8f, 0.045f, 0.05f, 0.1f, 0.03f)
        .Follow(Bone.LeftForearm).Box(0.25f, 0.79f, 0.04f, 0.05f, 0.08f, 0.035f)
        .Follow(Bone.LeftThigh).SetMaterial(outfit.Skin, Surface.Plain, heat: 0.9f * outfit.Warmth)
        .Box(0.11f, 0.56f, 0.06f, 0.08f, 0.13f, 0.04f, topWidthFactor: 0.5f));

    /// <summary>Ribs under tight skin.</summary>
    public static void Bones(MeshBuilder mesh, Outfit outfit) => mesh.AddDetails(ribs =>
    {
        ribs.SetMaterial(Tint.WithBrightness(outfit.Skin, 0.7f), Surface.Plain, heat: 0.95f * outfit.Warmth);
        for (var i = 0; i < 4; i++)
        {
            var y = 1.14f + i * 0.055f;
            var width = (0.142f + i * 0.008f) * outfit.WidthFactor;
            var depth = 0.117f + i * 0.004f;
            ribs.Column(sides: 8, squareness: 0.3f, [new(y, width, depth), new(y + 0.016f, width + 0.002f, depth + 0.0015f)]);
        }

        ribs.SetMaterial(Blood, Surface.Plain, heat: 0.6f)
            .Box(0, 1.34f, 0.116f, 0.12f, 0.12f, 0.03f, topWidthFactor: 0.6f)
            .Follow(Bone.Head).Box(0, 1.57f, 0.09f, 0.075f, 0.05f, 0.035f);
    });

    /// <summary>The swollen body of a bloater, with a hump and boils that glow.</summary>
    public static void Belly(MeshBuilder mesh, Outfit outfit)
    {
        mesh.SetMaterial(outfit.Uniform, Surface.Plain, heat: 1, glow: 0.03f).Column(sides: 8, squareness: 0,
        [
            new(0.8f, 0.24f, 0.24f, Z: 0.08f),
            new(0.96f, 0.42f, 0.42f, Z: 0.1f),
            new(1.16f, 0.47f, 0.46f, Z: 0.1f),
            new(1.38f, 0.36f, 0.34f, Z: 0.03f),
            new(1.52f, 0.17f, 0.17f, Z: -0.03f),
        ], hasTop: true, hasBottom: true);
        AddLump(mesh, new(-0.18f, 1.46f, -0.17f), 0.21f);
        mesh.SetMaterial(Boil, Surface.Plain, heat: 1, glow: 0.12f);
        AddLump(mesh, new(0.27f, 1.32f, 0.3f), 0.12f);
        AddLump(mesh, new(-0.18f, 1.16f, 0.5f), 0.14f);
        mesh.AddDetails(boils =>
        {
            AddLump(boils, new(0.3f, 0.98f, 0.4f), 0.08f);
            AddLump(boils, new(-0.4f, 1.3f, 0.1f), 0.1f);
            AddLump(boils, new(0.12f, 1.28f, -0.32f), 0.12f);
        });
    }

    static void AddLump(MeshBuilder mesh, Vector3 position, float size) =>
        mesh.Blob(position, new(size, size, size * 0.85f), sides: mesh.IsLowDetail ? 5 : 7, rings: mesh.IsLowDetail ? 2 : 5, roughness: 0.05f, smooth: true);
}
