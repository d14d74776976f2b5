namespace Kestrova.World.Shapes;

static class Aircraft
{
    /// Two engines, room for one man and his gold.
    public static MeshParts Courier()
    {
        const uint Colour = 0xb9b4a4, Stripe = 0x7d2f28;
        var plane = new MeshBuilder();
        plane.Paint(Colour, heat: .4f).Loft(10,
            new(6.4f, 1.5f, .1f, .1f, 2), new(5.2f, 1.6f, .6f, .6f, 2.2f), new(2.5f, 1.75f, .95f, .95f, 2.4f),
            new(-3, 1.8f, .9f, .9f, 2.4f), new(-7.4f, 2.2f, .22f, .3f, 2));
        foreach (var side in Sides.Both)
        {
            plane.Paint(Colour, heat: .38f).Wing(new(side * .8f, 1.3f, 1.6f, 2.6f, .3f), new(side * 8.6f, 1.7f, .9f, 1.3f, .12f));
            plane.Paint(Colour, heat: .38f).Wing(new(side * .2f, 2.3f, -6, 1.6f, .14f), new(side * 3, 2.3f, -6.6f, .9f, .08f));
            plane.Paint(Stripe, heat: .9f).Cylinder(new(side * 2.9f, 1.4f, .6f), new(side * 2.9f, 1.4f, 3.4f), .5f, .34f, sides: 8);
            plane.Paint(0x24262a, Surface.Plain, heat: .5f).Box(side * 2.9f, 1.32f, 3.5f, 2.7f, .16f, .1f).Box(side * 2.9f, .05f, 3.5f, .16f, 2.7f, .1f);
            plane.Paint(0x1c1c1d, Surface.Plain).Box(side * 2.2f, 0, .8f, .3f, .8f, .8f);
        }
        plane.Paint(Stripe, heat: .38f).Wing(new(0, 2.3f, -5.6f, 2, .16f), new(0, 4.6f, -6.8f, 1.1f, .1f), upright: true);
        return plane.Paint(0x22343c, Surface.Glass).Box(0, 2.15f, 3.9f, 1.3f, .5f, 1.2f, topWidth: .7f, topDepth: .6f).Bake(new(24, 2));
    }

    /// A delta-winged bomber, seen for three seconds when an air strike is called.
    public static MeshParts StrikePlane()
    {
        const uint Colour = 0x77808a;
        var plane = new MeshBuilder();
        plane.Paint(Colour, heat: .4f).Loft(10,
            new(9, .1f, .03f, .03f, 2), new(7, .15f, .45f, .5f, 2.2f), new(3, .2f, .85f, .75f, 3),
            new(-4, .1f, 1.3f, .6f, 3.4f), new(-7, .1f, 1.1f, .5f, 3));
        foreach (var side in Sides.Both)
            plane
                .Paint(Colour, heat: .38f).Wing(new(side * .9f, 0, 2.8f, 8.6f, .36f), new(side * 5.6f, -.05f, -4.2f, 1.7f, .12f))
                .Paint(Colour, heat: .38f).Wing(new(side * 1.1f, .3f, -3.6f, 3, .16f), new(side * 1.9f, 2.5f, -5.8f, 1.2f, .08f), upright: true)
                .Paint(0x15161a, Surface.Plain, heat: 1, glow: .4f)
                .Cylinder(new(side * .6f, .1f, -7), new(side * .6f, .1f, -7.6f), .45f, .38f, sides: 9)
                .Paint(0x4c5a34, Surface.Plain, heat: .35f)
                .Cylinder(new(side * 2.6f, -.5f, -3), new(side * 2.6f, -.5f, -.4f), .2f, .12f);
        return plane.Paint(0x22343c, Surface.Glass).Loft(8,
                new(6.4f, .5f, .05f, .05f, 2), new(5.2f, .72f, .32f, .3f, 2.4f), new(3.4f, .82f, .3f, .2f, 2.4f), new(2.6f, .8f, .06f, .06f, 2))
            .Bake(new(24, 2, OnGround: false));
    }
}
