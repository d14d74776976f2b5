namespace Kestrova.World.Shapes;

/// Automatic cannons. All weapons lie along their own axis and look along +Z.
static class Cannons
{
    const uint Steel = 0x50565b, Barrel = 0x363b3f, Brass = 0xc9a04a, Bore = 0x08090a;

    public static void Wasp(MeshBuilder gun, Livery paint)
    {
        Housing(gun, paint, length: .8f, size: .11f);
        Drum(gun, paint, new(0, -.1f, -.42f), radius: .18f, width: .25f);
        Jacket(gun, from: .34f, to: .92f, radius: .056f);
        Ring(gun, 1.28f, .042f, .04f);
        Tube(gun, from: .7f, to: 1.62f, radius: .03f);
        Brake(gun, at: 1.6f, radius: .048f, slots: 2);
    }

    public static void Hornet(MeshBuilder gun, Livery paint)
    {
        Housing(gun, paint, length: .95f, size: .125f);
        gun.Paint(paint.Body).Box(-.24f, -.28f, -.2f, .2f, .3f, .42f, bottom: true)
            .Paint(paint.Accent).Box(-.343f, -.16f, -.2f, .006f, .05f, .3f);
        Belt(gun, new(-.25f, .03f, -.2f));
        Tube(gun, from: .4f, to: 1.95f, radius: .032f);
        gun.Paint(Steel, Surface.Plain);
        for (var i = 0; i < 6; i++)
            gun.Within(Matrix4x4.CreateRotationZ(i * MathF.Tau / 6),
                rib => rib.Cylinder(new(0, .044f, .42f), new(0, .04f, 1.35f), .011f, .009f, 8, smooth: true));
        foreach (var z in new[] { .62f, .98f, 1.34f })
            Ring(gun, z, .06f, .05f);
        Brake(gun, at: 1.93f, radius: .055f, slots: 3);
    }

    /// Six barrels that turn.
    public static void Cyclone(MeshBuilder gun, Livery paint)
    {
        gun.Paint(paint.Body).Loft(28,
                new(.42f, 0, .1f, .1f, 2.2f), new(.34f, 0, .17f, .17f, 2.4f), new(-.1f, 0, .19f, .19f, 2.6f), new(-.62f, 0, .17f, .17f, 2.4f), new(-.78f, 0, .08f, .08f, 2))
            .Paint(paint.Accent).Cylinder(new(0, 0, .12f), new(0, 0, .17f), .192f, .192f, 28, caps: false, smooth: true);
        Drum(gun, paint, new(0, -.2f, -.42f), radius: .2f, width: .36f);
        for (var i = 0; i < 6; i++)
        {
            var turn = i * MathF.Tau / 6;
            Vector3 aside = new(MathF.Cos(turn) * .062f, MathF.Sin(turn) * .062f, 0);
            gun.Paint(Barrel, Surface.Plain).Cylinder(aside + new Vector3(0, 0, .38f), aside + new Vector3(0, 0, 1.72f), .023f, .021f, 12, smooth: true)
                .Paint(Bore, Surface.Plain).Cylinder(aside + new Vector3(0, 0, 1.715f), aside + new Vector3(0, 0, 1.725f), .012f, .012f, 10);
        }
        gun.Paint(Steel, Surface.Plain).Cylinder(new(0, 0, .4f), new(0, 0, 1.6f), .034f, .03f, 12, smooth: true);
        foreach (var z in new[] { .7f, 1.14f, 1.6f })
            Ring(gun, z, .098f, .05f);
    }

    /// A long, heavy barrel that jumps back on a spring. Its shells lie open on top.
    public static void Bastion(MeshBuilder gun, Livery paint)
    {
        Housing(gun, paint, length: 1.1f, size: .17f);
        gun.Paint(Steel, Surface.Plain).Box(0, .16f, -.22f, .34f, .05f, .42f);
        for (var i = 0; i < 4; i++)
            gun.Paint(Brass, Surface.Glass).Cylinder(new(-.12f + i * .08f, .24f, -.4f), new(-.12f + i * .08f, .24f, -.1f), .032f, .032f, 12, smooth: true)
                .Paint(paint.Accent, Surface.Plain).Cylinder(new(-.12f + i * .08f, .24f, -.1f), new(-.12f + i * .08f, .24f, .04f), .03f, .004f, 12, smooth: true);
        Tube(gun, from: .5f, to: 2.5f, radius: .048f);
        for (var i = 0; i < 11; i++)
            Ring(gun, .56f + i * .05f, .085f, .026f);
        gun.Paint(paint.Body).Cylinder(new(0, 0, 1.12f), new(0, 0, 1.3f), .085f, .06f, 20, smooth: true);
        Brake(gun, at: 2.48f, radius: .085f, slots: 2);
    }

    /// The largest one: a shroud as smooth as the drone, two brakes, and a bulge that keeps the smoke out.
    public static void Sovereign(MeshBuilder gun, Livery paint)
    {
        gun.Paint(paint.Body).Loft(32,
                new(1.06f, 0, .09f, .09f, 2), new(.8f, 0, .17f, .16f, 2.4f), new(.2f, 0, .24f, .23f, 3), new(-.5f, 0, .25f, .25f, 3.4f), new(-.95f, .02f, .16f, .17f, 3))
            .Paint(paint.Accent).Hull(0, (.5f, .205f, .03f), (.5f, .222f, .03f), (-.6f, .262f, .03f), (-.6f, .24f, .03f));
        gun.Paint(Bore, Surface.Plain);
        foreach (var side in Sides.Both)
            for (var i = 0; i < 5; i++)
                gun.Box(side * .243f, -.07f, -.42f + i * .1f, .016f, .14f, .045f);
        foreach (var side in Sides.Both)
            gun.Paint(0xc8cccf, Surface.Glass).Cylinder(new(side * .12f, -.1f, .5f), new(side * .12f, -.1f, 1.3f), .03f, .03f, 14, smooth: true)
                .Paint(Steel, Surface.Plain).Cylinder(new(side * .12f, -.1f, 1.28f), new(side * .12f, -.1f, 1.36f), .042f, .042f, 14);
        gun.Paint(Steel, Surface.Plain).Box(0, -.14f, 1.29f, .3f, .2f, .05f);
        Tube(gun, from: 1, to: 2.95f, radius: .062f);
        gun.Paint(Barrel, Surface.Plain).Loft(22, new(2.1f, 0, .064f, .064f, 2), new(2.02f, 0, .09f, .09f, 2), new(1.76f, 0, .09f, .09f, 2), new(1.68f, 0, .064f, .064f, 2));
        Brake(gun, at: 2.7f, radius: .1f, slots: 1);
        Brake(gun, at: 2.95f, radius: .1f, slots: 1);
    }

    static void Housing(MeshBuilder gun, Livery paint, float length, float size)
    {
        var (front, back) = (length * .42f, -length * .58f);
        gun.Paint(paint.Body).Loft(24,
                new(front, 0, size * .55f, size * .55f, 2.4f), new(front - .05f, 0, size * .95f, size * .95f, 5),
                new(back + .06f, 0, size, size, 6), new(back, 0, size * .7f, size * .7f, 4))
            .Paint(Steel, Surface.Plain).Box(0, size * .9f, 0, size * .8f, .05f, length * .5f)
            .Paint(paint.Accent, Surface.Plain).Cylinder(new(0, 0, front - .01f), new(0, 0, front + .03f), size * .6f, size * .56f, 20, smooth: true);
        foreach (var side in Sides.Both)
        {
            gun.Paint(Bore, Surface.Plain).Box(side * size * .95f, -size * .3f, length * .14f, .02f, size * .6f, length * .26f)
                .Paint(paint.Accent, Surface.Plain).Box(side * size * .98f, size * .35f, -length * .25f, .012f, size * .18f, length * .4f)
                .Paint(Brass, Surface.Plain).Cylinder(new(side * size, 0, length * .05f), new(side * size, 0, length * .23f), size * .17f, size * .12f, 10, smooth: true)
                .Paint(Steel, Surface.Plain).Cylinder(new(side * size * .55f, -size * .6f, front - .1f),
                    new(side * size * .55f, -size * .6f, front + length * .22f), size * .2f, size * .2f, 12, smooth: true);
        }
    }

    /// A jacket around the barrel, with slits that let the heat out.
    static void Jacket(MeshBuilder gun, float from, float to, float radius)
    {
        gun.Paint(Steel, Surface.Plain).Cylinder(new(0, 0, from), new(0, 0, to), radius, radius, 20, smooth: true).Paint(Bore, Surface.Plain);
        for (var i = 0; i < 8; i++)
            for (var z = from + .1f + i % 2 * .05f; z < to - .05f; z += .1f)
                gun.Within(Matrix4x4.CreateRotationZ(i * MathF.Tau / 8), slit => slit.Box(0, radius - .004f, z, radius * .3f, .005f, .055f));
    }

    /// A drum whose open sides show the shells.
    static void Drum(MeshBuilder gun, Livery paint, Vector3 at, float radius, float width)
    {
        var half = new Vector3(width / 2, 0, 0);
        gun.Paint(paint.Body).Cylinder(at - half, at + half, radius, radius, 28, smooth: true);
        foreach (var side in Sides.Both)
        {
            gun.Paint(Barrel, Surface.Plain).Cylinder(at + half * side, at + half * side * 1.04f, radius * .86f, radius * .84f, 28)
                .Paint(paint.Body).Cylinder(at + half * side, at + half * side * 1.16f, radius * .44f, radius * .38f, 20)
                .Paint(Brass, Surface.Plain);
            for (var i = 0; i < 12; i++)
            {
                var shell = at + new Vector3(0, MathF.Sin(i * MathF.Tau / 12), MathF.Cos(i * MathF.Tau / 12)) * radius * .66f;
                gun.Cylinder(shell + half * side, shell + half * side * 1.1f, radius * .12f, radius * .12f, 8);
            }
        }
    }

    static void Belt(MeshBuilder gun, Vector3 at)
    {
        for (var i = 0; i < 5; i++)
        {
            var shell = at + new Vector3(i * .03f, MathF.Sin(i * .5f) * .07f, 0);
            gun.Paint(Brass, Surface.Plain).Cylinder(shell - Vector3.UnitZ * .12f, shell + Vector3.UnitZ * .12f, .018f, .013f, 10, smooth: true);
        }
    }

    static void Tube(MeshBuilder gun, float from, float to, float radius) => gun.Paint(Barrel, Surface.Plain)
        .Cylinder(new(0, 0, from), new(0, 0, to), radius * 1.25f, radius, 20, caps: false, smooth: true);

    static void Ring(MeshBuilder gun, float z, float radius, float width) => gun.Paint(Steel, Surface.Plain)
        .Cylinder(new(0, 0, z - width / 2), new(0, 0, z + width / 2), radius, radius, 20, smooth: true);

    /// A brake at the muzzle; its slots send the gas aside.
    static void Brake(MeshBuilder gun, float at, float radius, int slots)
    {
        var length = .05f + slots * .07f;
        gun.Paint(Steel, Surface.Plain)
            .Cylinder(new(0, 0, at), new(0, 0, at + .03f), radius * .6f, radius, 20, smooth: true)
            .Cylinder(new(0, 0, at + .03f), new(0, 0, at + length), radius, radius * .96f, 20, smooth: true)
            .Paint(Bore, Surface.Plain)
            .Cylinder(new(0, 0, at + length - .01f), new(0, 0, at + length + .003f), radius * .6f, radius * .6f, 16);
        for (var i = 0; i < slots; i++)
            gun.Box(0, -radius * .45f, at + .07f + i * .07f, radius * 2.06f, radius * .9f, .034f, bottom: true);
    }
}
