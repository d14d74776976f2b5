/*
 * Draws wheels, tracks, guns and an antenna by calls on the MeshBuilder that the caller passes in;
 * nothing is returned. SetMaterial holds for the shapes that follow it, so a caller must choose
 * its own material again after using one of these methods. AddDisc sets no material and takes the
 * current one, which is why AddWheel and AddTracks choose a colour just before they call it. Left
 * and right are told apart by a sign of 1 or -1 along X.
 */
namespace Kestrova.World.Shapes;

/// <summary>Parts and colours that several vehicles share.</summary>
static class VehicleParts
{
    public const uint DarkSteel = 0x1d1d1c;
    public const uint Grille = 0x2c2a24;
    public const uint Soot = 0x1a1815;
    public const uint Lamp = 0xd8d0b0;
    public const uint Canvas = 0x5a5340;

    /// <summary>A disc that faces +X if <paramref name="side"/> is 1, and -X if it is -1.</summary>
    public static void AddDisc(MeshBuilder mesh, Vector3 centre, float radius, int sides, int side)
    {
        // The rim starts at +Z and climbs towards +Y, in the plane of the centre's x.
        var rim = new Vector3[sides];
        for (var i = 0; i < sides; i++)
            rim[i] = centre + radius * new Vector3(
                0, MathF.Sin(i * MathF.Tau / sides), MathF.Cos(i * MathF.Tau / sides));

        // The point given here lies one unit behind the disc, so the face turns to the wanted side
        // whatever the winding of the rim. A side of 0 would put that point in the disc's own
        // plane and give no direction.
        mesh.AddFaceAwayFrom(centre - new Vector3(side, 0, 0), rim);
    }

    /// <summary>A wheel whose outer side stands at x.</summary>
    public static void AddWheel(MeshBuilder mesh, float x, float z, float radius, float width)
    {
        // The sign of x tells which way is out, so x must not be 0. With x = -1.2 and width = 0.3,
        // the tread runs from -0.9 to -1.2.
        var side = MathF.Sign(x);
        mesh.SetMaterial(0x22211f, Surface.Plain, heat: 0.5f)
            .Cylinder(new(x - side * width, radius, z), new(x, radius, z), radius, radius, sides: 8, caps: false);
        AddDisc(mesh, new(x, radius, z), radius, 8, side);
        mesh.SetMaterial(0x6a6456, Surface.Plain, heat: 0.45f);
        // The hub stands 0.015 proud of the tyre's disc, since two faces in one plane would
        // flicker.
        AddDisc(mesh, new(x + side * 0.015f, radius, z), radius * 0.52f, 6, side);
    }

    /// <summary>Both tracks, at x metres from the middle, with their road wheels.</summary>
    public static void AddTracks(MeshBuilder mesh, float x, float length, float height, float width, int wheels)
    {
        const float Warm = 0.62f;
        var half = length / 2;
        foreach (var side in Sides.Both)
        {
            // Points are z, height and half width. The stretch on the ground is shorter than the
            // top, so both ends slope up.
            mesh.SetMaterial(0x302d28, Surface.Plain, Warm).ExtrudeOutline(side * x,
                (half, height * 0.75f, width / 2), (half - 0.25f, height, width / 2), (-half + 0.25f, height, width / 2),
                (-half, height * 0.7f, width / 2), (-half + 0.55f, 0, width / 2), (half - 0.65f, 0, width / 2));
            for (var i = 0; i < wheels; i++)
            {
                // Spreads the wheels from -half + 0.75 to half - 0.85 and needs at least two,
                // because it divides by wheels - 1. A length of 6 with 5 wheels gives steps of
                // 1.1, from -2.25 to 2.15.
                var z = -half + 0.75f + i * (length - 1.6f) / (wheels - 1);
                mesh.SetMaterial(0x57523f, Surface.Plain, Warm + 0.1f);
                AddDisc(mesh, new(side * x + side * (width * 0.5f + 0.04f), height * 0.36f, z), height * 0.36f * 0.92f, 7, side);
            }
        }
    }

    /// <summary>
    /// The y of a box is its bottom. The barrel starts at z + 0.35, just inside the receiver, which
    /// ends at z + 0.375.
    /// </summary>
    public static void AddRoofGun(MeshBuilder mesh, float x, float y, float z) => mesh
        .SetMaterial(DarkSteel, Surface.Plain, heat: 0.45f)
        .Box(x, y, z, 0.08f, 0.3f, 0.08f)
        .Box(x, y + 0.28f, z + 0.1f, 0.1f, 0.13f, 0.55f)
        .Box(x, y + 0.32f, z + 0.75f, 0.05f, 0.05f, 0.8f);

    /// <summary>A long gun with its fume extractor and muzzle.</summary>
    public static void AddGun(MeshBuilder mesh, float y, float from, float to, float radius, uint colour)
    {
        float Along(float share) => from + (to - from) * share;
        // The tube is open at both ends; the muzzle piece below closes the front, as it reaches
        // from 0.12 behind the end to 0.04 beyond it.
        mesh.SetMaterial(colour, heat: 0.5f).Cylinder(
            new(0, y, from), new(0, y, to), radius * 1.25f, radius, sides: 8, caps: false, smooth: true);
        mesh.SetMaterial(colour, heat: 0.55f).Cylinder(
            new(0, y, Along(0.48f)), new(0, y, Along(0.64f)), radius * 1.75f, radius * 1.75f, sides: 8);
        mesh.SetMaterial(0x26241f, Surface.Plain, heat: 0.6f).Cylinder(
            new(0, y, to - 0.12f), new(0, y, to + 0.04f), radius * 1.3f, radius * 1.3f, sides: 8);
    }

    public static void AddAntenna(MeshBuilder mesh, Vector3 foot, Vector3 tip) => mesh
        .SetMaterial(0x222222, Surface.Plain).Cylinder(foot, tip, 0.018f, 0.008f, sides: 3, caps: false);
}
