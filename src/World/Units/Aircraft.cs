namespace Kestrova.World.Shapes;

static class Aircraft
{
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
