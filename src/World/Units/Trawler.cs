namespace Kestrova.World.Shapes;

/// <summary>A small old fishing boat: a wheelhouse, a mast for its lamp, and crates for the catch.</summary>
static class Trawler
{
    static readonly (float Z, float HalfWidth)[] frames = [(4.6f, 0.05f), (3.4f, 0.9f), (1.2f, 1.4f), (-2, 1.45f), (-4.2f, 1.2f)];

    public static MeshData Build() => Gunboat.CreateHull(frames, 0x3d6f8a)
        .SetMaterial(0xe2dccb, Surface.Wood, heat: 0.4f).Box(0, 1.2f, -1.4f, 1.5f, 1.7f, 1.7f, topWidthFactor: 0.92f)
        .SetMaterial(0x9c3d2a).Box(0, 2.9f, -1.4f, 1.7f, 0.12f, 2)
        .SetMaterial(0x22343c, Surface.Glass).Box(0, 2.1f, -1.36f, 1.46f, 0.45f, 1.72f)
        .SetMaterial(0x6b5a45, Surface.Wood).Cylinder(new(0, 2.9f, -0.6f), new(0, 4.4f, -0.6f), 0.06f, 0.04f, sides: 4)
        .SetMaterial(0xc98a32, Surface.Wood).Box(0.45f, 1.25f, 1.2f, 0.7f, 0.45f, 0.9f).Box(-0.4f, 1.25f, 0.9f, 0.7f, 0.45f, 0.9f)
        .SetMaterial(0x4f7a58, Surface.Fabric).Box(0, 1.25f, -3.3f, 1.6f, 0.4f, 1)
        .Bake(new(SkyRayCount: 30, Reach: 2, OnGround: false));
}
