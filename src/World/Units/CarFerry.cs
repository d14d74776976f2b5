namespace Kestrova.World.Shapes;

/// <summary>A flat ferry with a ramp, a lane for cars and a bridge on stilts.</summary>
static class CarFerry
{
    public static MeshData Build()
    {
        var ferry = new MeshBuilder();
        ferry.SetMaterial(0x3f5f74, Surface.Rust, heat: 0.36f).ExtrudeOutline(0,
            (15, 0.9f, 3.6f), (14.2f, 1.9f, 4.6f), (-14.2f, 1.9f, 4.6f), (-15, 0.9f, 4.4f), (-14, -0.5f, 4), (12, -0.5f, 3.4f));
        ferry.SetMaterial(0x5e6264, Surface.Gravel, heat: 0.42f).Box(0, 1.9f, 0, 9, 0.04f, 28);
        foreach (var side in Sides.Both)
            ferry.SetMaterial(0xd9d8cf, heat: 0.4f).Box(side * 4.3f, 1.9f, -0.5f, 0.5f, 1.2f, 25)
                .SetMaterial(0xd0a030, Surface.Plain).Box(side * 1.5f, 1.95f, 2, 0.12f, 0.02f, 20);

        ferry.SetMaterial(0xd9d8cf, heat: 0.42f)
            .Box(-3.6f, 3.1f, -6, 0.5f, 2.2f, 0.5f).Box(3.6f, 3.1f, -6, 0.5f, 2.2f, 0.5f)
            .Box(-3.6f, 3.1f, -9, 0.5f, 2.2f, 0.5f).Box(3.6f, 3.1f, -9, 0.5f, 2.2f, 0.5f)
            .Box(0, 5.2f, -7.5f, 9, 0.3f, 5, hasBottom: true)
            .Box(0, 5.5f, -7.2f, 5.4f, 2.1f, 3.2f, topWidthFactor: 0.95f, topDepthFactor: 0.9f);
        ferry.BeginPartsWithoutShadow();
        return ferry.SetMaterial(0x22343c, Surface.Glass).Box(0, 6.3f, -7.15f, 5.3f, 0.8f, 3.2f, topWidthFactor: 0.98f, topDepthFactor: 0.95f)
            .SetMaterial(0xb8432e, heat: 0.95f).Cylinder(new(2.8f, 5.5f, -9.2f), new(2.8f, 7.7f, -9.3f), 0.45f, 0.4f, sides: 8)
            .SetMaterial(0xd8702c, Surface.Plain).Box(-3.6f, 5.5f, -7.5f, 0.8f, 0.6f, 2.4f, topWidthFactor: 0.7f, topDepthFactor: 0.85f)
            .SetMaterial(0x7d8286, Surface.Corrugated, heat: 0.4f).Box(0, 1.9f, 14.6f, 7, 0.15f, 2.6f, shiftZ: 0.4f)
            .SetMaterial(0x303334, Surface.Plain).Cylinder(new(0, 7.6f, -7.4f), new(0, 10.4f, -7.6f), 0.08f, 0.04f, sides: 4)
            .Bake(new(SkyRayCount: 30, Reach: 3, OnGround: false));
    }
}
