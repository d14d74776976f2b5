namespace Kestrova.World.Shapes;

/// <summary>A tram, left on its rails when the power failed.</summary>
static class Tram
{
    const float Length = 12;

    public static MeshData Build()
    {
        var tram = new MeshBuilder();
        tram.SetMaterial(0x4c5f48, Surface.Rust, heat: 0.36f).Box(0, 0.2f, 0, 2.4f, 1.3f, Length);
        tram.SetMaterial(0x161d22, Surface.Glass, heat: 0.3f).Box(0, 1.5f, 0, 2.3f, 1, Length - 0.3f, topDepthFactor: 0.97f);
        tram.SetMaterial(0x6e6558, Surface.Rust, heat: 0.36f).Box(0, 2.5f, 0, 2.4f, 0.5f, Length - 0.4f, topWidthFactor: 0.75f, topDepthFactor: 0.95f);
        tram.BeginPartsWithoutShadow();
        for (var z = -5f; z <= 5; z += 2)
            tram.Box(0, 1.5f, z, 2.38f, 1, 0.3f);

        tram.SetMaterial(0x3c4044, Surface.Plain).Box(0, 3, -2.5f, 1, 0.25f, 3).Box(0, 3, 1.5f, 0.12f, 1.3f, 0.12f, shiftZ: 1.6f)
            .Box(0, 4.3f, 3.1f, 1.6f, 0.1f, 0.14f);
        return tram.Bake(new(SkyRayCount: 20, Reach: 2));
    }
}
