/*
 * Draws bombs along Z, nose towards +Z, into a MeshBuilder that the caller owns. Each public
 * method lofts a hull, then lays bands, a tail and lugs on it with sizes that repeat the hull's
 * radius, so a change to a hull must be carried into the calls below it. The livery's Body colours
 * the hull and its Accent the bands. Parts that repeat around the axis are described once,
 * pointing up, and turned by AddTransformed.
 */
namespace Kestrova.World.Shapes;

/// <summary>The bombs that the hangar shows. In battle, all of them fall as a <see cref="Bomb"/>.</summary>
static class Bombs
{
    /// <summary>
    /// Differs from VehicleParts.DarkSteel, so changing one leaves the other as it is.
    /// </summary>
    const uint DarkSteel = 0x3c4043;

    public static void Anvil(MeshBuilder bomb, Livery paint)
    {
        // A station holds z, a shift in y, half width and half height, then a number for its
        // shape. The widest radius, 0.235, is the one that AddLugs gets below.
        bomb.SetMaterial(paint.Body, Surface.Plain).Loft(sides: 30,
                new(1.02f, 0, 0.03f, 0.03f, 2), new(0.98f, 0, 0.06f, 0.06f, 2), new(0.78f, 0, 0.15f, 0.15f, 2), new(0.42f, 0, 0.22f, 0.22f, 2),
                new(0.05f, 0, 0.235f, 0.235f, 2),
                new(-0.4f, 0, 0.21f, 0.21f, 2), new(-0.85f, 0, 0.12f, 0.12f, 2), new(-1.1f, 0, 0.085f, 0.085f, 2))
            .SetMaterial(0xa5a9ac, Surface.Glass).Cylinder(new(0, 0, 1), new(0, 0, 1.07f), 0.03f, 0.018f, sides: 14, smooth: true);
        AddBand(bomb, z: 0.5f, width: 0.06f, backRadius: 0.208f, frontRadius: 0.215f, paint.Accent);
        Missiles.AddFins(bomb, DarkSteel, 0.785f, (-0.62f, 0.15f, 0.012f), (-0.86f, 0.3f, 0.008f), (-1.18f, 0.3f, 0.008f), (-1.18f, 0.07f, 0.012f));
        // This open ring joins the tips of the four fins: its radius of 0.3 is the height of the
        // fin tips, and both end at z = -1.18.
        bomb.SetMaterial(DarkSteel, Surface.Plain).Cylinder(new(0, 0, -1.18f), new(0, 0, -1.02f), 0.3f, 0.3f, sides: 30, caps: false, smooth: true);
        AddLugs(bomb, 0.235f);
    }

    /// <summary>Three shells that spring open. The small bombs show through the windows.</summary>
    public static void Scatter(MeshBuilder bomb, Livery paint)
    {
        bomb.SetMaterial(paint.Body, Surface.Plain).Loft(sides: 30,
            new(1, 0, 0.05f, 0.05f, 2), new(0.94f, 0, 0.11f, 0.11f, 2), new(0.74f, 0, 0.19f, 0.19f, 2), new(0.6f, 0, 0.205f, 0.205f, 2),
            new(-0.6f, 0, 0.205f, 0.205f, 2), new(-0.95f, 0, 0.13f, 0.13f, 2), new(-1.05f, 0, 0.12f, 0.12f, 2));
        for (var i = 0; i < 3; i++)
            bomb.AddTransformed(Matrix4x4.CreateRotationZ(i * MathF.Tau / 3), third =>
            {
                // The seam reaches from 0.2 to 0.212, so it stands 0.007 out of the hull of 0.205.
                third.SetMaterial(0x15171a, Surface.Plain).Box(0, 0.2f, 0, 0.012f, 0.012f, 1.3f);
                // Gives windows at -0.42, -0.14, 0.14 and 0.42, all on the straight part of the
                // hull between -0.6 and 0.6. The inner lambda captures the loop's own z and not a
                // copy, so it must run before z moves on. The turn of a sixth puts the windows
                // midway between two seams.
                for (var z = -0.42f; z < 0.5f; z += 0.28f)
                    third.AddTransformed(Matrix4x4.CreateRotationZ(MathF.PI / 3), window => window
                        .SetMaterial(0x0e1012, Surface.Plain).Box(0, 0.196f, z, 0.15f, 0.012f, 0.2f)
                        .SetMaterial(paint.Accent, Surface.Plain)
                        .Blob(new(0, 0.185f, z), new(0.05f, 0.04f, 0.05f), sides: 10, rings: 5, roughness: 0, smooth: true));
            });

        AddBand(bomb, z: 0.66f, width: 0.05f, backRadius: 0.2f, frontRadius: 0.19f, paint.Accent);
        Missiles.AddFins(bomb, DarkSteel, 0, (-0.72f, 0.16f, 0.01f), (-0.86f, 0.36f, 0.006f), (-1.05f, 0.36f, 0.006f), (-1.05f, 0.1f, 0.01f));
        AddLugs(bomb, 0.205f);
    }

    /// <summary>Blunt and huge; a grid at its tail holds it straight.</summary>
    public static void Sundown(MeshBuilder bomb, Livery paint)
    {
        bomb.SetMaterial(paint.Body).Loft(sides: 36,
            new(1.2f, 0, 0.1f, 0.1f, 2), new(1.14f, 0, 0.2f, 0.2f, 2), new(0.96f, 0, 0.31f, 0.31f, 2), new(0.62f, 0, 0.37f, 0.37f, 2),
            new(-0.55f, 0, 0.37f, 0.37f, 2), new(-1, 0, 0.27f, 0.27f, 2), new(-1.2f, 0, 0.22f, 0.22f, 2));
        AddBand(bomb, z: 0.55f, width: 0.1f, backRadius: 0.372f, frontRadius: 0.372f, paint.Accent);
        AddBand(bomb, z: 0.38f, width: 0.04f, backRadius: 0.372f, frontRadius: 0.372f, paint.Accent);
        bomb.SetMaterial(0x1c1e20, Surface.Plain).Cylinder(new(0, 0, 1.18f), new(0, 0, 1.24f), 0.09f, 0.07f, sides: 20);
        // An eighth of a turn, 0.785, sets the grids on the diagonals, so none stands in line with
        // the lugs on top.
        for (var i = 0; i < 4; i++)
            bomb.AddTransformed(Matrix4x4.CreateRotationZ(i * MathF.PI / 2 + 0.785f), AddGrid);

        AddLugs(bomb, 0.37f);
    }

    /// <summary>
    /// Draws the grid that points up. Its lower bar sits in the hull, whose radius is about 0.24 at
    /// this z.
    /// </summary>
    static void AddGrid(MeshBuilder fin)
    {
        fin.SetMaterial(DarkSteel, Surface.Plain).Box(0, 0.22f, -1.12f, 0.34f, 0.02f, 0.08f, hasBottom: true)
            .Box(0, 0.46f, -1.12f, 0.34f, 0.02f, 0.08f, hasBottom: true);
        // Five uprights, from -0.166 to 0.166, fill the bars' width of 0.34. They reach from 0.22
        // to 0.47 and so end inside the upper bar.
        for (var i = -2; i <= 2; i++)
            fin.Box(i * 0.083f, 0.22f, -1.12f, 0.012f, 0.25f, 0.08f);

        fin.Box(0, 0.34f, -1.12f, 0.34f, 0.012f, 0.08f, hasBottom: true);
    }

    /// <summary>
    /// The back radius belongs to z and the front radius to z + width. The added 0.002 lifts the
    /// band off the hull. Sundown's hull has 36 sides and not 30, so its callers add 0.002 more:
    /// between its corners a band of 0.374 comes down to about 0.372, still outside 0.37.
    /// </summary>
    static void AddBand(MeshBuilder bomb, float z, float width, float backRadius, float frontRadius, uint colour) => bomb.SetMaterial(colour, Surface.Plain)
        .Cylinder(new(0, 0, z), new(0, 0, z + width), backRadius + 0.002f, frontRadius + 0.002f, sides: 30, caps: false, smooth: true);

    /// <summary>The lugs by which the bomb hangs.</summary>
    static void AddLugs(MeshBuilder bomb, float radius)
    {
        // The lug starts 0.01 under the given radius, so that it is rooted in the hull, and ends
        // 0.04 above it.
        foreach (var z in new[] { -0.18f, 0.18f })
            bomb.SetMaterial(DarkSteel, Surface.Plain).Box(0, radius - 0.01f, z, 0.04f, 0.05f, 0.07f);
    }
}
