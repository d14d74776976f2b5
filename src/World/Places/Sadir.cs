namespace Kestrova.World;

/// The desert town: flat roofs along one dark road, market stalls, palms.
static class Sadir
{
    const uint Shade = 0x4a3a26;

    public static readonly Place Place = new("Sadir", new(), Build);

    /// The road through the town, and the track that crosses it.
    public static readonly Vector2[]
        Road = Way.Through((-500, -40), (-220, -12), (-90, 4), (0, -2), (90, -8), (240, 30), (500, 60)),
        Track = Way.Through((6, -300), (2, -120), (4, -2), (-8, 90), (-30, 300));

    static readonly (Spot Spot, uint Colour)[] fields =
    [
        (new(-128, 62, 17, 12, 8), 0x85864f), (new(-122, -66, 14, 16, -6), 0x9a8d5c), (new(132, 58, 18, 12, 14), 0x7d8049),
        (new(126, -74, 15, 13, 4), 0xa08d60), (new(48, 112, 19, 12, -5), 0x85864f), (new(-58, 118, 14, 14, 12), 0x988f5a),
        (new(52, -114, 16, 13, 9), 0x8a8550), (new(-62, -112, 18, 12, -9), 0x7d8049),
    ];

    static void Build(Site site, Daytime time)
    {
        site.Shape((x, z) => Noise.Hills(x / 220, z / 220, 4, 3) * 22 * Math.Clamp((MathF.Abs(z + 10) - 40) / 120, .12f, 1)
            + Noise.Hills(x / 30, z / 30, 3, 8) * 1.2f);
        site.Level(Road, 16);
        site.Level(Track, 12);
        Paint(site);
        Houses(site);
        Market(site);
        site.Scatter(["Palm0", "Palm1"], 46, default, 85, room: 1.2f, .85f, 1.15f, shade: Shade);
        site.Scatter(["DryBush"], 160, default, 110, room: .8f, .6f, 1.3f, shade: 0x6a5a3c, shadeWidth: 1);
        site.Scatter(["DesertRock"], 50, default, 120, room: 1.5f, .35f, 1, shade: 0x5a4a34);
        Outskirts(site);
    }

    /// Watered fields among palms, the last houses, and then stones: as far as the drone can look.
    static void Outskirts(Site site)
    {
        for (var i = 0; i < 34; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.39996f);
            var away = 122 + i % 4 * 17;
            site.TryHouse(site.Pick("DesertHouse0", "DesertHouse1", "DesertHouse2", "DesertHouse3"),
                sin * away, cos * away, site.Pick(0, 90, 180, 270) + site.Any(-8, 8));
        }
        site.Scatter(["Palm0", "Palm1"], 520, default, 190, room: 1.2f, .8f, 1.2f,
            (x, z) => Noise.Hills(x / 45, z / 45, 2, 17) > .07f, Shade, from: 88);
        site.Scatter(["DryBush"], 420, default, 190, room: .8f, .6f, 1.4f, shade: 0x6a5a3c, shadeWidth: 1, from: 105);
        site.Scatter(["DesertRock"], 170, default, 190, room: 1.5f, .4f, 1.6f, shade: 0x5a4a34, from: 115);
    }

    static void Paint(Site site)
    {
        var ground = site.Ground;
        for (var i = 0; i < 40; i++)
            ground.Stain(new(site.Any(-200, 200), site.Any(-200, 200), site.Any(5, 16), site.Any(4, 10), site.Any(0, 180)),
                i % 2 == 0 ? 0xd6c096u : 0x9c8258u, .5f);
        foreach (var (field, colour) in fields)
        {
            ground.Field(field, colour);
            site.KeepFree(field.X, field.Z, MathF.Max(field.HalfWidth, field.HalfDepth) - 3);
        }
        ground.Track(Track, 6, 0xa88f68);
        ground.Road(Road, 8.5f, 0x5f5a54);
        ground.TyreMarks(Road, 5, 0x2e2a26, .35f);
        ground.Track(Way.Through((-60, 6), (-48, 40), (-20, 52), (6, 50)), 4, 0xa58b63, .9f);
        site.KeepFree(Road);
        site.KeepFree(Track);
    }

    static void Houses(Site site)
    {
        (string, float, float, float)[] known =
        [
            ("DesertHouse1", -20, 20, 180), ("DesertHouse0", 22, 18, 180), ("Compound", -47, 31, 0), ("DesertHouse2", -51, 33, 90),
            ("DesertHouse3", 26, -24, 0), ("DesertHouse0", -18, -24, 5), ("DesertHouse1", 44, 24, 182), ("DesertHouse2", -44, -20, 0),
            ("DesertHouse0", 20, 44, 90), ("DesertHouse3", -16, 46, 92), ("DesertHouse2", 22, -50, 0), ("DesertHouse1", -20, -52, 0),
            ("DesertHouse0", 52, -26, 0), ("Watchtower", 10.5f, 12.5f, 0),
        ];
        foreach (var (name, x, z, yaw) in known)
            site.House(name, x, z, yaw);
        for (var row = -5; row <= 5; row++)
            for (var column = -6; column <= 6; column++)
                site.TryHouse(site.Pick("DesertHouse0", "DesertHouse1", "DesertHouse2", "DesertHouse3"),
                    column * 16.5f + site.Any(-2, 2), row * 14 + site.Any(-1.5f, 1.5f), site.Pick(0, 90, 180, 270) + site.Any(-3, 3));
    }

    static void Market(Site site)
    {
        for (var i = -4; i < 5; i++)
            site.Put("Pole", i * 24 + 6, 8.3f - .6f * i, 91);
        string[] stalls = ["RedStall", "BlueStall", "YellowStall"];
        for (var i = 0; i < 4; i++)
            site.Put(stalls[i % 3], -8 - i * 4.6f, -9.6f);
        for (var i = 0; i < 5; i++)
            site.Put(stalls[(i + 1) % 3], 12.5f + i * 4.4f, 9.2f - i * .3f, 180);
        (string, float, float, float)[] things =
        [
            ("WhiteCar", 30, 4.2f, 95), ("RedCar", -37, 8.6f, 95), ("Van", -8, 9.3f, 92), ("BlueCar", 10, 30, 178),
            ("WhiteCar", -2.5f, -30, 4), ("RedCar", 9.4f, -22, 176),
            ("Clutter0", -14, 11.5f, 20), ("Clutter1", 12, -14.6f, 70), ("Clutter0", 33, 11, 200), ("Clutter1", -34, -12.5f, 0),
            ("SandRubble", -8, -14, 0), ("SandRubble", 36, -15, 40), ("SandRubble", -42, 14, 80),
        ];
        foreach (var (name, x, z, yaw) in things)
            site.Put(name, x, z, yaw);
    }
}
