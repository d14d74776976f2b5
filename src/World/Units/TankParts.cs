namespace Kestrova.World.Shapes;

/// What armoured vehicles have in common.
static class TankParts
{
    public const uint DarkSteel = 0x1d1d1c, Grille = 0x2c2a24, Soot = 0x1a1815, Lamp = 0xd8d0b0, Canvas = 0x5a5340;

    public static void Disc(MeshBuilder on, Vector3 centre, float radius, int sides, int side)
    {
        var rim = new Vector3[sides];
        for (var i = 0; i < sides; i++)
            rim[i] = centre + radius * new Vector3(
                0, MathF.Sin(i * MathF.Tau / sides), MathF.Cos(i * MathF.Tau / sides));
        on.Face(centre - new Vector3(side, 0, 0), rim);
    }

    /// A wheel whose outer side stands at x.
    public static void Wheel(MeshBuilder on, float x, float z, float radius, float width)
    {
        var side = MathF.Sign(x);
        on.Paint(0x22211f, Surface.Plain, heat: .5f)
            .Cylinder(new(x - side * width, radius, z), new(x, radius, z), radius, radius, sides: 8, caps: false);
        Disc(on, new(x, radius, z), radius, 8, side);
        on.Paint(0x6a6456, Surface.Plain, heat: .45f);
        Disc(on, new(x + side * .015f, radius, z), radius * .52f, 6, side);
    }

    /// Both tracks, at x metres from the middle, with their road wheels.
    public static void Tracks(MeshBuilder on, float x, float length, float height, float width, int wheels)
    {
        const float Warm = .62f;
        var half = length / 2;
        foreach (var side in Sides.Both)
        {
            on.Paint(0x302d28, Surface.Plain, Warm).Hull(side * x,
                (half, height * .75f, width / 2), (half - .25f, height, width / 2), (-half + .25f, height, width / 2),
                (-half, height * .7f, width / 2), (-half + .55f, 0, width / 2), (half - .65f, 0, width / 2));
            for (var i = 0; i < wheels; i++)
            {
                var z = -half + .75f + i * (length - 1.6f) / (wheels - 1);
                on.Paint(0x57523f, Surface.Plain, Warm + .1f);
                Disc(on, new(side * x + side * (width * .5f + .04f), height * .36f, z), height * .36f * .92f, 7, side);
            }
        }
    }

    public static void RoofGun(MeshBuilder on, float x, float y, float z) => on
        .Paint(DarkSteel, Surface.Plain, heat: .45f)
        .Box(x, y, z, .08f, .3f, .08f)
        .Box(x, y + .28f, z + .1f, .1f, .13f, .55f)
        .Box(x, y + .32f, z + .75f, .05f, .05f, .8f);

    /// A long gun with its fume extractor and muzzle.
    public static void Gun(MeshBuilder on, float y, float from, float to, float radius, uint colour)
    {
        float Along(float share) => from + (to - from) * share;
        on.Paint(colour, heat: .5f).Cylinder(
            new(0, y, from), new(0, y, to), radius * 1.25f, radius, sides: 8, caps: false, smooth: true);
        on.Paint(colour, heat: .55f).Cylinder(
            new(0, y, Along(.48f)), new(0, y, Along(.64f)), radius * 1.75f, radius * 1.75f, sides: 8);
        on.Paint(0x26241f, Surface.Plain, heat: .6f).Cylinder(
            new(0, y, to - .12f), new(0, y, to + .04f), radius * 1.3f, radius * 1.3f, sides: 8);
    }

    public static void Antenna(MeshBuilder on, Vector3 foot, Vector3 tip) => on
        .Paint(0x222222, Surface.Plain).Cylinder(foot, tip, .018f, .008f, sides: 3, caps: false);
}
