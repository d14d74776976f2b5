/*
 * Draws guided missiles along Z, nose towards +Z, into the caller's MeshBuilder. Each public
 * method builds a body, then adds a nozzle and fins or wings, whose roots start inside the body so
 * that no gap shows. The bodies' radii are repeated as plain numbers in those calls, and have to
 * change together. AddFins also makes the tails of two bombs in Bombs, so a change to it shows
 * there too.
 */
namespace Kestrova.World.Shapes;

/// <summary>The guided missiles that the hangar shows. In battle, all of them fly as a <see cref="FlyingMissile"/>.</summary>
static class Missiles
{
    const uint Fin = 0x5c6164;
    const uint Seeker = 0x0d1218;

    public static readonly Livery Olive = new(0x7b8063, 0xd0a326);

    /// <summary>Slim and white, with a black nose.</summary>
    public static void Lance(MeshBuilder missile, Livery paint)
    {
        // The black nose ends with a radius of 0.0705 where the body has 0.07, so it slips over
        // the body's front edge.
        missile.SetMaterial(paint.Body, Surface.Plain).Cylinder(new(0, 0, -1), new(0, 0, 0.7f), 0.07f, 0.07f, sides: 24, smooth: true)
            .SetMaterial(0x24272a, Surface.Plain).Loft(sides: 24,
                new(1.08f, 0, 0.006f, 0.006f, 2), new(1, 0, 0.036f, 0.036f, 2), new(0.86f, 0, 0.06f, 0.06f, 2), new(0.7f, 0, 0.0705f, 0.0705f, 2));
        // A band has 28 sides and the body 24, so their corners don't meet. At 0.071 the band is
        // still 0.0705 from the axis between its corners, and clears the body.
        AddBand(missile, z: 0.3f, width: 0.05f, radius: 0.071f, paint.Accent);
        AddBand(missile, z: -0.5f, width: 0.03f, radius: 0.071f, 0x24272a);
        AddNozzle(missile, z: -1, radius: 0.058f);
        // The roots lie at 0.068, just under the skin at 0.07. The front fins take the accent
        // colour, and the tail fins the plain one.
        AddFins(missile, paint.Accent, 0.785f, (0.28f, 0.068f, 0.006f), (0.14f, 0.2f, 0.004f), (0.02f, 0.2f, 0.004f), (0.02f, 0.068f, 0.006f));
        AddFins(missile, Fin, 0.785f, (-0.66f, 0.068f, 0.007f), (-0.84f, 0.23f, 0.004f), (-0.99f, 0.23f, 0.004f), (-0.99f, 0.068f, 0.007f));
    }

    /// <summary>Thick, with broad fins and an eye of glass.</summary>
    public static void Halberd(MeshBuilder missile, Livery paint)
    {
        // Three pieces meet end to end: the collar narrows from the body's 0.12 to 0.105, the
        // radius at which the glass eye begins. It needs no caps, as its neighbours cover both
        // ends.
        missile.SetMaterial(paint.Body, Surface.Plain).Cylinder(new(0, 0, -0.95f), new(0, 0, 0.6f), 0.12f, 0.12f, sides: 28, smooth: true)
            .SetMaterial(0x2c2f31, Surface.Plain).Cylinder(new(0, 0, 0.6f), new(0, 0, 0.76f), 0.12f, 0.105f, sides: 28, caps: false, smooth: true)
            .SetMaterial(Seeker, Surface.Glass).Loft(sides: 24, new(0.875f, 0, 0.01f, 0.01f, 2), new(0.85f, 0, 0.055f, 0.055f, 2), new(0.76f, 0, 0.105f, 0.105f, 2));
        AddBand(missile, z: 0.36f, width: 0.06f, radius: 0.1215f, paint.Accent);
        AddBand(missile, z: -0.34f, width: 0.04f, radius: 0.1215f, 0x7a3320);
        AddNozzle(missile, z: -0.95f, radius: 0.095f);
        AddFins(missile, Fin, 0.785f, (0.26f, 0.115f, 0.008f), (0.14f, 0.23f, 0.005f), (0, 0.23f, 0.005f), (-0.02f, 0.115f, 0.008f));
        AddFins(missile, Fin, 0.785f, (-0.5f, 0.115f, 0.01f), (-0.74f, 0.36f, 0.005f), (-0.94f, 0.36f, 0.005f), (-0.94f, 0.115f, 0.01f));
    }

    /// <summary>Flat sides that radar hardly sees, folded wings, and an air intake below.</summary>
    public static void Oathkeeper(MeshBuilder missile, Livery paint)
    {
        missile.SetMaterial(paint.Body).Loft(sides: 24,
                new(1.45f, -0.02f, 0.01f, 0.01f, 4), new(1.25f, -0.01f, 0.085f, 0.05f, 4), new(0.85f, 0, 0.16f, 0.12f, 5), new(0.3f, 0, 0.18f, 0.15f, 6),
                new(-0.9f, 0, 0.18f, 0.15f, 6), new(-1.3f, 0.02f, 0.11f, 0.09f, 4))
            .SetMaterial(Seeker, Surface.Glass).ExtrudeOutline(0, (1.2f, 0.03f, 0.05f), (1.14f, 0.062f, 0.05f), (0.98f, 0.094f, 0.06f), (0.98f, 0.05f, 0.06f));
        // The intake reaches up to -0.13 and the hull's belly lies at -0.15, so the two overlap by
        // 0.02. The accent strip below follows the back of the hull.
        missile.SetMaterial(0x15171a, Surface.Plain).Box(0, -0.21f, -0.35f, 0.2f, 0.08f, 0.5f, topDepthFactor: 1.3f)
            .SetMaterial(paint.Accent, Surface.Plain).ExtrudeOutline(0, (0.7f, 0.125f, 0.02f), (0.7f, 0.14f, 0.02f), (-0.2f, 0.158f, 0.02f), (-0.2f, 0.14f, 0.02f));
        // The first wing is the broad one amidships, the second a tail fin that slants up. Both
        // roots lie within the hull's half width.
        foreach (var side in Sides.Both)
            missile.SetMaterial(Fin).Wing(new(side * 0.12f, -0.06f, 0.42f, 0.3f, 0.03f), new(side * 0.66f, -0.05f, -0.1f, 0.17f, 0.015f), sharp: true)
                .Wing(new(side * 0.1f, 0.06f, -0.95f, 0.28f, 0.03f), new(side * 0.4f, 0.22f, -1.2f, 0.16f, 0.012f), sharp: true);

        // The third tail fin points straight down and completes a three-pointed tail. It sets no
        // material, so it must come after the loop, whose colour it takes.
        missile.Wing(new(0, -0.1f, -0.98f, 0.26f, 0.025f), new(0, -0.34f, -1.2f, 0.16f, 0.012f), upright: true, sharp: true);
        AddNozzle(missile, z: -1.3f, radius: 0.07f);
    }

    /// <summary>
    /// Here z is the rear edge. One radius is enough, because the bodies that get bands are
    /// straight where the bands lie.
    /// </summary>
    static void AddBand(MeshBuilder missile, float z, float width, float radius, uint colour) => missile.SetMaterial(colour, Surface.Plain)
        .Cylinder(new(0, 0, z), new(0, 0, z + width), radius, radius, sides: 28, caps: false, smooth: true);

    /// <summary>
    /// The nozzle begins 0.005 inside the body and opens towards the rear: at z = -1 it runs from
    /// -0.995 to -1.035.
    /// </summary>
    static void AddNozzle(MeshBuilder missile, float z, float radius) => missile.SetMaterial(0x151515, Surface.Plain)
        .Cylinder(new(0, 0, z - 0.035f), new(0, 0, z + 0.005f), radius, radius * 0.9f, sides: 20);

    /// <summary>Four fins in a cross, turned by this angle in radians: 0.785 puts them on the diagonals.</summary>
    internal static void AddFins(MeshBuilder missile, uint colour, float turn, params (float Z, float Y, float HalfWidth)[] outline)
    {
        // The outline describes the fin that points up, going around its edge; the other three are
        // quarter turns of it. With a turn of 0 they form an upright cross.
        for (var i = 0; i < 4; i++)
            missile.AddTransformed(Matrix4x4.CreateRotationZ(i * MathF.PI / 2 + turn), fin => fin.SetMaterial(colour, Surface.Plain).ExtrudeOutline(0, outline));
    }
}
