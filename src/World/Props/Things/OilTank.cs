namespace Kestrova.World.Shapes;

/// <summary>A white tank with a rusty band and a stair that winds up its side.</summary>
static class OilTank
{
    public static MeshData Build()
    {
        var tank = new MeshBuilder();
        tank.SetMaterial(0xd6d6cf, heat: 0.5f)
            .Cylinder(new(0, 0, 0), new(0, 9, 0), 8, 8, sides: 20, caps: false)
            .Cylinder(new(0, 9, 0), new(0, 10.4f, 0), 8, 0.3f, sides: 20, caps: false);
        tank.SetMaterial(0xb0502c, Surface.Rust, heat: 0.45f)
            .Cylinder(new(0, 7.6f, 0), new(0, 8.4f, 0), 8.04f, 8.04f, sides: 20, caps: false);
        tank.SetMaterial(0x7d8286, Surface.Plain);
        for (var i = 0; i < 12; i++)
            tank.Box(8.3f * MathF.Cos(i * 0.13f), i * 0.75f, 8.3f * MathF.Sin(i * 0.13f), 0.9f, 0.08f, 0.9f);

        return tank.Bake(new(SkyRayCount: 30, Reach: 5));
    }
}
