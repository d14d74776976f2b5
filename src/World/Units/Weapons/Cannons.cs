/*
 * Puts together cannons from housings, feeds, tubes, rings and muzzle brakes, in a MeshBuilder
 * that the caller owns. The helpers don't know of each other: they place their parts by z along
 * the barrel, so the numbers in the public methods must make neighbours meet or overlap. No hole
 * is cut anywhere; slots and bores are dark shapes that stand slightly out of the metal. A
 * material holds until the next SetMaterial, and several loops draw with the one chosen just
 * before them.
 */
namespace Kestrova.World.Shapes;

/// <summary>Automatic cannons. All weapons lie along their own axis and look along +Z.</summary>
static class Cannons
{
    const uint Steel = 0x50565b;
    const uint Barrel = 0x363b3f;
    const uint Brass = 0xc9a04a;
    const uint Bore = 0x08090a;
    /// <summary>
    /// Just another name for Surface.Glass: shells and rods drawn with it change whenever that
    /// surface does.
    /// </summary>
    const Surface Polished = Surface.Glass;

    public static void Wasp(MeshBuilder gun, Livery paint)
    {
        // The housing's front comes to 0.42 * 0.8 = 0.336, where the jacket takes over at 0.34.
        // The tube starts at 0.7, hidden inside the jacket, and its open end at 1.62 lies in the
        // brake that starts at 1.6.
        AddHousing(gun, paint, length: 0.8f, size: 0.11f);
        AddDrum(gun, paint, new(0, -0.1f, -0.42f), radius: 0.18f, width: 0.25f);
        AddJacket(gun, from: 0.34f, to: 0.92f, radius: 0.056f);
        AddRing(gun, z: 1.28f, radius: 0.042f, width: 0.04f);
        AddTube(gun, from: 0.7f, to: 1.62f, radius: 0.03f);
        AddBrake(gun, at: 1.6f, radius: 0.048f, slots: 2);
    }

    public static void Hornet(MeshBuilder gun, Livery paint)
    {
        AddHousing(gun, paint, length: 0.95f, size: 0.125f);
        // The box for the shells ends at x = -0.34, and the stripe, centred on -0.343, stands
        // 0.003 out of it. Its underside is drawn because it hangs beside the gun and can be seen
        // from below.
        gun.SetMaterial(paint.Body).Box(-0.24f, -0.28f, -0.2f, 0.2f, 0.3f, 0.42f, hasBottom: true)
            .SetMaterial(paint.Accent).Box(-0.343f, -0.16f, -0.2f, 0.006f, 0.05f, 0.3f);
        // Starts just above the box's lid at y = 0.02 and ends at x = -0.13, beside the housing,
        // whose half width is 0.125.
        AddBelt(gun, new(-0.25f, 0.03f, -0.2f));
        AddTube(gun, from: 0.4f, to: 1.95f, radius: 0.032f);
        // Chosen once for all the ribs, as their lambda sets no material. The ribs reach at most
        // 0.055 from the axis, so the rings of 0.06 below enclose them.
        gun.SetMaterial(Steel, Surface.Plain);
        for (var i = 0; i < 6; i++)
            gun.AddTransformed(Matrix4x4.CreateRotationZ(i * MathF.Tau / 6),
                rib => rib.Cylinder(new(0, 0.044f, 0.42f), new(0, 0.04f, 1.35f), 0.011f, 0.009f, sides: 8, smooth: true));

        foreach (var z in new[] { 0.62f, 0.98f, 1.34f })
            AddRing(gun, z, radius: 0.06f, width: 0.05f);

        AddBrake(gun, at: 1.93f, radius: 0.055f, slots: 3);
    }

    /// <summary>Six barrels that turn.</summary>
    public static void Cyclone(MeshBuilder gun, Livery paint)
    {
        gun.SetMaterial(paint.Body).Loft(sides: 28,
                new(0.42f, 0, 0.1f, 0.1f, 2.2f), new(0.34f, 0, 0.17f, 0.17f, 2.4f), new(-0.1f, 0, 0.19f, 0.19f, 2.6f),
                new(-0.62f, 0, 0.17f, 0.17f, 2.4f), new(-0.78f, 0, 0.08f, 0.08f, 2))
            .SetMaterial(paint.Accent).Cylinder(new(0, 0, 0.12f), new(0, 0, 0.17f), 0.192f, 0.192f, sides: 28, caps: false, smooth: true);
        AddDrum(gun, paint, new(0, -0.2f, -0.42f), radius: 0.2f, width: 0.36f);
        for (var i = 0; i < 6; i++)
        {
            var turn = i * MathF.Tau / 6;
            // On a circle of 0.062, six barrels stand 0.062 apart; at 0.046 thick they leave gaps
            // of 0.016. Their outer edge at 0.085 stays within the rings of 0.098.
            Vector3 aside = new(MathF.Cos(turn) * 0.062f, MathF.Sin(turn) * 0.062f, 0);
            // The barrels start at 0.38, inside the body that ends at 0.42. The dark disc ends
            // 0.005 in front of the muzzle, or the barrel's own cap would hide it.
            gun.SetMaterial(Barrel, Surface.Plain).Cylinder(aside + new Vector3(0, 0, 0.38f), aside + new Vector3(0, 0, 1.72f), 0.023f, 0.021f, sides: 12, smooth: true)
                .SetMaterial(Bore, Surface.Plain).Cylinder(aside + new Vector3(0, 0, 1.715f), aside + new Vector3(0, 0, 1.725f), 0.012f, 0.012f, sides: 10);
        }

        gun.SetMaterial(Steel, Surface.Plain).Cylinder(new(0, 0, 0.4f), new(0, 0, 1.6f), 0.034f, 0.03f, sides: 12, smooth: true);
        foreach (var z in new[] { 0.7f, 1.14f, 1.6f })
            AddRing(gun, z, radius: 0.098f, width: 0.05f);
    }

    /// <summary>A long, heavy barrel that jumps back on a spring. Its shells lie open on top.</summary>
    public static void Bastion(MeshBuilder gun, Livery paint)
    {
        AddHousing(gun, paint, length: 1.1f, size: 0.17f);
        gun.SetMaterial(Steel, Surface.Plain).Box(0, 0.16f, -0.22f, 0.34f, 0.05f, 0.42f);
        // Shells lie at x = -0.12, -0.04, 0.04 and 0.12. Their lowest point, 0.24 - 0.032 = 0.208,
        // sinks just under the tray's top at 0.21, so they seem to rest on it.
        for (var i = 0; i < 4; i++)
            gun.SetMaterial(Brass, Polished).Cylinder(new(-0.12f + i * 0.08f, 0.24f, -0.4f), new(-0.12f + i * 0.08f, 0.24f, -0.1f), 0.032f, 0.032f, sides: 12, smooth: true)
                .SetMaterial(paint.Accent, Surface.Plain)
                .Cylinder(new(-0.12f + i * 0.08f, 0.24f, -0.1f), new(-0.12f + i * 0.08f, 0.24f, 0.04f), 0.03f, 0.004f, sides: 12, smooth: true);

        AddTube(gun, from: 0.5f, to: 2.5f, radius: 0.048f);
        // Rings 0.026 wide at steps of 0.05 leave gaps nearly as wide, which reads as a coiled
        // spring. The last one is centred on 1.06 and ends before the sleeve at 1.12.
        for (var i = 0; i < 11; i++)
            AddRing(gun, z: 0.56f + i * 0.05f, radius: 0.085f, width: 0.026f);

        gun.SetMaterial(paint.Body).Cylinder(new(0, 0, 1.12f), new(0, 0, 1.3f), 0.085f, 0.06f, sides: 20, smooth: true);
        AddBrake(gun, at: 2.48f, radius: 0.085f, slots: 2);
    }

    /// <summary>The largest one: a shroud as smooth as the drone, two brakes, and a bulge that keeps the smoke out.</summary>
    public static void Sovereign(MeshBuilder gun, Livery paint)
    {
        gun.SetMaterial(paint.Body).Loft(sides: 32,
                new(1.06f, 0, 0.09f, 0.09f, 2), new(0.8f, 0, 0.17f, 0.16f, 2.4f), new(0.2f, 0, 0.24f, 0.23f, 3),
                new(-0.5f, 0, 0.25f, 0.25f, 3.4f), new(-0.95f, 0.02f, 0.16f, 0.17f, 3))
            .SetMaterial(paint.Accent).ExtrudeOutline(0, (0.5f, 0.205f, 0.03f), (0.5f, 0.222f, 0.03f), (-0.6f, 0.262f, 0.03f), (-0.6f, 0.24f, 0.03f));
        // Chosen once for the ten slots below. They reach from 0.235 to 0.251 on either side,
        // across the skin of the shroud.
        gun.SetMaterial(Bore, Surface.Plain);
        foreach (var side in Sides.Both)
            for (var i = 0; i < 5; i++)
                gun.Box(side * 0.243f, -0.07f, -0.42f + i * 0.1f, 0.016f, 0.14f, 0.045f);

        foreach (var side in Sides.Both)
            gun.SetMaterial(0xc8cccf, Polished).Cylinder(new(side * 0.12f, -0.1f, 0.5f), new(side * 0.12f, -0.1f, 1.3f), 0.03f, 0.03f, sides: 14, smooth: true)
                .SetMaterial(Steel, Surface.Plain).Cylinder(new(side * 0.12f, -0.1f, 1.28f), new(side * 0.12f, -0.1f, 1.36f), 0.042f, 0.042f, sides: 14);

        // This plate ties the rods to the barrel: it spans 0.15 to each side and from -0.14 to
        // 0.06 in height, so both rods and the barrel's axis pass through it.
        gun.SetMaterial(Steel, Surface.Plain).Box(0, -0.14f, 1.29f, 0.3f, 0.2f, 0.05f);
        AddTube(gun, from: 1, to: 2.95f, radius: 0.062f);
        // The bulge ends at a radius of 0.064, less than the tube's at those places (about 0.072
        // and 0.069), so both its ends vanish inside the tube.
        gun.SetMaterial(Barrel, Surface.Plain).Loft(sides: 22,
            new(2.1f, 0, 0.064f, 0.064f, 2), new(2.02f, 0, 0.09f, 0.09f, 2), new(1.76f, 0, 0.09f, 0.09f, 2), new(1.68f, 0, 0.064f, 0.064f, 2));
        // The tube runs on through this brake. At about 0.063 it is thicker than the brake's dark
        // disc of 0.06, which therefore stays hidden; the disc shows on the second brake, where
        // the tube ends.
        AddBrake(gun, at: 2.7f, radius: 0.1f, slots: 1);
        AddBrake(gun, at: 2.95f, radius: 0.1f, slots: 1);
    }

    /// <summary>
    /// Size is half the width, and the origin is not the middle: 42% of the length lies in front of
    /// it and 58% behind. A length of 1.1 runs from -0.638 to 0.462. Callers choose the start of
    /// the barrel to suit that front.
    /// </summary>
    static void AddHousing(MeshBuilder gun, Livery paint, float length, float size)
    {
        var front = length * 0.42f;
        var back = -length * 0.58f;
        gun.SetMaterial(paint.Body).Loft(sides: 24,
                new(front, 0, size * 0.55f, size * 0.55f, 2.4f), new(front - 0.05f, 0, size * 0.95f, size * 0.95f, 5),
                new(back + 0.06f, 0, size, size, 6), new(back, 0, size * 0.7f, size * 0.7f, 4))
            .SetMaterial(Steel, Surface.Plain).Box(0, size * 0.9f, 0, size * 0.8f, 0.05f, length * 0.5f)
            .SetMaterial(paint.Accent, Surface.Plain).Cylinder(new(0, 0, front - 0.01f), new(0, 0, front + 0.03f), size * 0.6f, size * 0.56f, sides: 20, smooth: true);
        foreach (var side in Sides.Both)
        {
            // The dark opening reaches 0.95 * size + 0.01. For a size of 0.17 that is 0.1715,
            // barely outside the wall; from a size of 0.2 on it would sink in.
            gun.SetMaterial(Bore, Surface.Plain).Box(side * size * 0.95f, -size * 0.3f, length * 0.14f, 0.02f, size * 0.6f, length * 0.26f)
                .SetMaterial(paint.Accent, Surface.Plain).Box(side * size * 0.98f, size * 0.35f, -length * 0.25f, 0.012f, size * 0.18f, length * 0.4f)
                .SetMaterial(Brass, Surface.Plain)
                .Cylinder(new(side * size, 0, length * 0.05f), new(side * size, 0, length * 0.23f), size * 0.17f, size * 0.12f, sides: 10, smooth: true)
                .SetMaterial(Steel, Surface.Plain).Cylinder(new(side * size * 0.55f, -size * 0.6f, front - 0.1f),
                    new(side * size * 0.55f, -size * 0.6f, front + length * 0.22f), size * 0.2f, size * 0.2f, sides: 12, smooth: true);
        }
    }

    /// <summary>A jacket around the barrel, with slits that let the heat out.</summary>
    static void AddJacket(MeshBuilder gun, float from, float to, float radius)
    {
        gun.SetMaterial(Steel, Surface.Plain).Cylinder(new(0, 0, from), new(0, 0, to), radius, radius, sides: 20, smooth: true).SetMaterial(Bore, Surface.Plain);
        // Odd rows start 0.05 later, which staggers the slits. From 0.34 to 0.92, even rows get
        // five slits, from 0.44 to 0.84, and odd rows four, from 0.49 to 0.79. The lambda shares
        // the loop's z, so it must run before the next step.
        for (var i = 0; i < 8; i++)
            for (var z = from + 0.1f + i % 2 * 0.05f; z < to - 0.05f; z += 0.1f)
                gun.AddTransformed(Matrix4x4.CreateRotationZ(i * MathF.Tau / 8), slit => slit.Box(0, radius - 0.004f, z, radius * 0.3f, 0.005f, 0.055f));
    }

    /// <summary>A drum whose open sides show the shells.</summary>
    static void AddDrum(MeshBuilder gun, Livery paint, Vector3 position, float radius, float width)
    {
        // The drum's axis is X, across the gun. Multiplying half by a side and a factor above 1
        // gives a point slightly outside that end of the drum.
        var half = new Vector3(width / 2, 0, 0);
        gun.SetMaterial(paint.Body).Cylinder(position - half, position + half, radius, radius, sides: 28, smooth: true);
        foreach (var side in Sides.Both)
        {
            // Layers rise outwards: dark disc at 1.04, shells at 1.1, hub at 1.16 of the half
            // width. For a width of 0.25 that is 0.005, 0.0125 and 0.02 beyond the end. Brass is
            // chosen last, for the loop below.
            gun.SetMaterial(Barrel, Surface.Plain).Cylinder(position + half * side, position + half * side * 1.04f, radius * 0.86f, radius * 0.84f, sides: 28)
                .SetMaterial(paint.Body).Cylinder(position + half * side, position + half * side * 1.16f, radius * 0.44f, radius * 0.38f, sides: 20)
                .SetMaterial(Brass, Surface.Plain);
            for (var i = 0; i < 12; i++)
            {
                // The circle at 0.66 of the radius keeps the shells, 0.12 thick to either side,
                // between the hub at 0.44 and the disc's edge at 0.86.
                var shell = position + new Vector3(0, MathF.Sin(i * MathF.Tau / 12), MathF.Cos(i * MathF.Tau / 12)) * radius * 0.66f;
                gun.Cylinder(shell + half * side, shell + half * side * 1.1f, radius * 0.12f, radius * 0.12f, sides: 8);
            }
        }
    }

    static void AddBelt(MeshBuilder gun, Vector3 position)
    {
        for (var i = 0; i < 5; i++)
        {
            // The sine bends the belt into an arch: the shells rise by 0, 0.034, 0.059, 0.07 and
            // 0.064.
            var shell = position + new Vector3(i * 0.03f, MathF.Sin(i * 0.5f) * 0.07f, 0);
            gun.SetMaterial(Brass, Surface.Plain).Cylinder(shell - Vector3.UnitZ * 0.12f, shell + Vector3.UnitZ * 0.12f, 0.018f, 0.013f, sides: 10, smooth: true);
        }
    }

    /// <summary>
    /// The radius is that of the muzzle; the back is a quarter thicker. Both ends are open, so
    /// other parts have to cover them.
    /// </summary>
    static void AddTube(MeshBuilder gun, float from, float to, float radius) => gun.SetMaterial(Barrel, Surface.Plain)
        .Cylinder(new(0, 0, from), new(0, 0, to), radius * 1.25f, radius, sides: 20, caps: false, smooth: true);

    /// <summary>
    /// Here z is the middle of the ring, whereas the bands of bombs and missiles start at their z.
    /// </summary>
    static void AddRing(MeshBuilder gun, float z, float radius, float width) => gun.SetMaterial(Steel, Surface.Plain)
        .Cylinder(new(0, 0, z - width / 2), new(0, 0, z + width / 2), radius, radius, sides: 20, smooth: true);

    /// <summary>A brake at the muzzle; its slots send the gas aside.</summary>
    static void AddBrake(MeshBuilder gun, float at, float radius, int slots)
    {
        // Leaves 0.07 for each slot, plus 0.05 for the two ends: two slots make 0.19. The brake
        // grows forward from its start.
        var length = 0.05f + slots * 0.07f;
        gun.SetMaterial(Steel, Surface.Plain)
            .Cylinder(new(0, 0, at), new(0, 0, at + 0.03f), radius * 0.6f, radius, sides: 20, smooth: true)
            .Cylinder(new(0, 0, at + 0.03f), new(0, 0, at + length), radius, radius * 0.96f, sides: 20, smooth: true)
            .SetMaterial(Bore, Surface.Plain)
            .Cylinder(new(0, 0, at + length - 0.01f), new(0, 0, at + length + 0.003f), radius * 0.6f, radius * 0.6f, sides: 16);
        // One box makes the slot on both sides, as it is 2.06 radii wide and so sticks out left
        // and right. It keeps the dark colour set for the bore.
        for (var i = 0; i < slots; i++)
            gun.Box(0, -radius * 0.45f, at + 0.07f + i * 0.07f, radius * 2.06f, radius * 0.9f, 0.034f, hasBottom: true);
    }
}
