namespace Kestrova.World.Shapes;

static class Aircraft
{
    /// <summary>Two engines, room for one man and his gold.</summary>
    public static MeshData Courier()
    {
        const uint Colour = 0xb9b4a4;
        const uint Stripe = 0x7d2f28;
        var plane = new MeshBuilder();
        plane.SetMaterial(Colour, heat: 0.4f).Loft(sides: 10,
            new(6.4f, 1.5f, 0.1f, 0.1f, 2), new(5.2f, 1.6f, 0.6f, 0.6f, 2.2f), new(2.5f, 1.75f, 0.95f, 0.95f, 2.4f),
            new(-3, 1.8f, 0.9f, 0.9f, 2.4f), new(-7.4f, 2.2f, 0.22f, 0.3f, 2));
        foreach (var side in Sides.Both)
        {
            plane.SetMaterial(Colour, heat: 0.38f).Wing(new(side * 0.8f, 1.3f, 1.6f, 2.6f, 0.3f), new(side * 8.6f, 1.7f, 0.9f, 1.3f, 0.12f));
            plane.SetMaterial(Colour, heat: 0.38f).Wing(new(side * 0.2f, 2.3f, -6, 1.6f, 0.14f), new(side * 3, 2.3f, -6.6f, 0.9f, 0.08f));
            plane.SetMaterial(Stripe, heat: 0.9f).Cylinder(new(side * 2.9f, 1.4f, 0.6f), new(side * 2.9f, 1.4f, 3.4f), 0.5f, 0.34f, sides: 8);
            plane.SetMaterial(0x24262a, Surface.Plain, heat: 0.5f).Box(side * 2.9f, 1.32f, 3.5f, 2.7f, 0.16f, 0.1f).Box(side * 2.9f, 0.05f, 3.5f, 0.16f, 2.7f, 0.1f);
            plane.SetMaterial(0x1c1c1d, Surface.Plain).Box(side * 2.2f, 0, 0.8f, 0.3f, 0.8f, 0.8f);
        }

        plane.SetMaterial(Stripe, heat: 0.38f).Wing(new(0, 2.3f, -5.6f, 2, 0.16f), new(0, 4.6f, -6.8f, 1.1f, 0.1f), upright: true);
        return plane.SetMaterial(0x22343c, Surface.Glass).Box(0, 2.15f, 3.9f, 1.3f, 0.5f, 1.2f, topWidthFactor: 0.7f, topDepthFactor: 0.6f).Bake(new(SkyRayCount: 24, Reach: 2));
    }

    /// <summary>A delta-winged bomber, seen for three seconds when an air strike is called.</summary>
    public static MeshData StrikePlane()
    {
        const uint Colour = 0x77808a;
        var plane = new MeshBuilder();
        plane.SetMaterial(Colour, heat: 0.4f).Loft(sides: 10,
            new(9, 0.1f, 0.03f, 0.03f, 2), new(7, 0.15f, 0.45f, 0.5f, 2.2f), new(3, 0.2f, 0.85f, 0.75f, 3),
            new(-4, 0.1f, 1.3f, 0.6f, 3.4f), new(-7, 0.1f, 1.1f, 0.5f, 3));
        foreach (var side in Sides.Both)
            plane
                .SetMaterial(Colour, heat: 0.38f).Wing(new(side * 0.9f, 0, 2.8f, 8.6f, 0.36f), new(side * 5.6f, -0.05f, -4.2f, 1.7f, 0.12f))
                .SetMaterial(Colour, heat: 0.38f).Wing(new(side * 1.1f, 0.3f, -3.6f, 3, 0.16f), new(side * 1.9f, 2.5f, -5.8f, 1.2f, 0.08f), upright: true)
                .SetMaterial(0x15161a, Surface.Plain, heat: 1, glow: 0.4f)
                .Cylinder(new(side * 0.6f, 0.1f, -7), new(side * 0.6f, 0.1f, -7.6f), 0.45f, 0.38f, sides: 9)
                .SetMaterial(0x4c5a34, Surface.Plain, heat: 0.35f)
                .Cylinder(new(side * 2.6f, -0.5f, -3), new(side * 2.6f, -0.5f, -0.4f), 0.2f, 0.12f);

        return plane.SetMaterial(0x22343c, Surface.Glass).Loft(sides: 8,
                new(6.4f, 0.5f, 0.05f, 0.05f, 2), new(5.2f, 0.72f, 0.32f, 0.3f, 2.4f), new(3.4f, 0.82f, 0.3f, 0.2f, 2.4f), new(2.6f, 0.8f, 0.06f, 0.06f, 2))
            .Bake(new(SkyRayCount: 24, Reach: 2, OnGround: false));
    }
}
