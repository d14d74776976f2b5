namespace Kestrova.World.Shapes;

/// Guided missiles.
static class Missiles
{
    const uint Fin = 0x5c6164, Seeker = 0x0d1218;

    public static readonly Livery Olive = new(0x7b8063, 0xd0a326);

    /// Slim and white, with a black nose.
    public static void Lance(MeshBuilder missile, Livery paint)
    {
        missile.Paint(paint.Body, Surface.Plain).Cylinder(new(0, 0, -1), new(0, 0, .7f), .07f, .07f, 24, smooth: true)
            .Paint(0x24272a, Surface.Plain).Loft(24, new(1.08f, 0, .006f, .006f, 2), new(1, 0, .036f, .036f, 2), new(.86f, 0, .06f, .06f, 2), new(.7f, 0, .0705f, .0705f, 2));
        Band(missile, .3f, .05f, .071f, paint.Accent);
        Band(missile, -.5f, .03f, .071f, 0x24272a);
        Nozzle(missile, -1, .058f);
        Fins(missile, paint.Accent, .785f, (.28f, .068f, .006f), (.14f, .2f, .004f), (.02f, .2f, .004f), (.02f, .068f, .006f));
        Fins(missile, Fin, .785f, (-.66f, .068f, .007f), (-.84f, .23f, .004f), (-.99f, .23f, .004f), (-.99f, .068f, .007f));
    }

    /// Thick, with broad fins and an eye of glass.
    public static void Halberd(MeshBuilder missile, Livery paint)
    {
        missile.Paint(paint.Body, Surface.Plain).Cylinder(new(0, 0, -.95f), new(0, 0, .6f), .12f, .12f, 28, smooth: true)
            .Paint(0x2c2f31, Surface.Plain).Cylinder(new(0, 0, .6f), new(0, 0, .76f), .12f, .105f, 28, caps: false, smooth: true)
            .Paint(Seeker, Surface.Glass).Loft(24, new(.875f, 0, .01f, .01f, 2), new(.85f, 0, .055f, .055f, 2), new(.76f, 0, .105f, .105f, 2));
        Band(missile, .36f, .06f, .1215f, paint.Accent);
        Band(missile, -.34f, .04f, .1215f, 0x7a3320);
        Nozzle(missile, -.95f, .095f);
        Fins(missile, Fin, .785f, (.26f, .115f, .008f), (.14f, .23f, .005f), (0, .23f, .005f), (-.02f, .115f, .008f));
        Fins(missile, Fin, .785f, (-.5f, .115f, .01f), (-.74f, .36f, .005f), (-.94f, .36f, .005f), (-.94f, .115f, .01f));
    }

    /// Flat sides that radar hardly sees, folded wings, and an air intake below.
    public static void Oathkeeper(MeshBuilder missile, Livery paint)
    {
        missile.Paint(paint.Body).Loft(24,
                new(1.45f, -.02f, .01f, .01f, 4), new(1.25f, -.01f, .085f, .05f, 4), new(.85f, 0, .16f, .12f, 5), new(.3f, 0, .18f, .15f, 6),
                new(-.9f, 0, .18f, .15f, 6), new(-1.3f, .02f, .11f, .09f, 4))
            .Paint(Seeker, Surface.Glass).Hull(0, (1.2f, .03f, .05f), (1.14f, .062f, .05f), (.98f, .094f, .06f), (.98f, .05f, .06f));
        missile.Paint(0x15171a, Surface.Plain).Box(0, -.21f, -.35f, .2f, .08f, .5f, topDepth: 1.3f)
            .Paint(paint.Accent, Surface.Plain).Hull(0, (.7f, .125f, .02f), (.7f, .14f, .02f), (-.2f, .158f, .02f), (-.2f, .14f, .02f));
        foreach (var side in Sides.Both)
            missile.Paint(Fin).Wing(new(side * .12f, -.06f, .42f, .3f, .03f), new(side * .66f, -.05f, -.1f, .17f, .015f), sharp: true)
                .Wing(new(side * .1f, .06f, -.95f, .28f, .03f), new(side * .4f, .22f, -1.2f, .16f, .012f), sharp: true);
        missile.Wing(new(0, -.1f, -.98f, .26f, .025f), new(0, -.34f, -1.2f, .16f, .012f), upright: true, sharp: true);
        Nozzle(missile, -1.3f, .07f);
    }

    static void Band(MeshBuilder missile, float z, float width, float radius, uint colour) => missile.Paint(colour, Surface.Plain)
        .Cylinder(new(0, 0, z), new(0, 0, z + width), radius, radius, 28, caps: false, smooth: true);

    static void Nozzle(MeshBuilder missile, float z, float radius) => missile.Paint(0x151515, Surface.Plain)
        .Cylinder(new(0, 0, z - .035f), new(0, 0, z + .005f), radius, radius * .9f, 20);

    /// Four in a cross.
    internal static void Fins(MeshBuilder missile, uint colour, float turn, params (float, float, float)[] outline)
    {
        for (var i = 0; i < 4; i++)
            missile.Within(Matrix4x4.CreateRotationZ(i * MathF.PI / 2 + turn), fin => fin.Paint(colour, Surface.Plain).Hull(0, outline));
    }
}
