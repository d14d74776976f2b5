namespace Kestrova.World;

/// The snowbound pass: low sun, blue shadows, dark rock on both sides of the road.
static class Oster
{
    public static readonly Place Place = new("Oster", new()
    {
        ToSun = Vector3.Normalize(new(.72f, .42f, -.3f)), Sun = new(2.9f, 2.45f, 1.9f), Sky = new(.50f, .66f, 1.0f),
        Bounce = new(.42f, .5f, .64f), Fog = new(.74f, .82f, .92f), FogPerMetre = .0003f, Exposure = .58f, Snow = 1,
        Palette = [0xe6ebf1, 0xf4f6f9, 0xd6dee8, 0x76777c, 0xb9bfc2, 0xa9b8c4], GroundMix = new(.35f, 0, .3f, 0),
        DeepWater = new(.05f, .10f, .13f), ShallowWater = new(.2f, .28f, .32f), Dust = new(.85f, .9f, .96f),
        ThermalGain = new(.04f, 1.4f),
    }, Build);

    public static readonly Vector2[] Road =
        Way.Through((-300, 40), (-110, 26), (-45, 10), (-6, 8), (30, -6), (64, -40), (150, -90), (400, -120));

    /// Avalanches have swept it bare, down to the road.
    static readonly Spot gully = new(58, -63, 11, 20, 31);

    static void Build(Site site, Daytime time)
    {
        site.Shape(Height);
        site.Level(Road, 20);
        site.Level([new(-22, 26)], 30);
        site.Level([new(30, 16)], 34);
        Paint(site);
        (string, float, float, float)[] houses =
        [
            ("RadarDome", 32, 18, 20), ("Cabin0", -26, 28, 160), ("Cabin1", -12, 28, 190), ("Bunker", 12, 24, 180),
            ("Watchtower", 3, 18, 0),
        ];
        foreach (var (name, x, z, yaw) in houses)
            site.House(name, x, z, yaw, shade: .42f);
        for (var i = 0; i < 4; i++)
            site.Put("Wall", 13 + i * 8.1f, 4.2f - i * 1.9f, 13);
        new SceneObject("Chimney") { Position = site.Ground.On(-25.2f, 28, 8) }.Add<Smoke>(s => (s.Size, s.HeadStart) = (1.1f, 9));
        Plant(site);
    }

    static float Height(float x, float z)
    {
        var ridges = MathF.Abs(Noise.Hills(x / 150 + 3, z / 150, 5, 12));
        var (north, south) = (Math.Clamp((z + 30 - x * .1f) / 130, 0, 1), Math.Clamp((-z - 22 - x * .2f) / 90, 0, 1));
        var cliffs = south > .05f ? MathF.Max(0, Noise.Hills(x / 17, z / 17, 3, 21)) * 26 * south : 0;
        return (north * 46 + south * 60) * (.5f + ridges * 2.4f) + Noise.Hills(x / 26, z / 26, 4, 4) * 4.2f + cliffs;
    }

    static void Paint(Site site)
    {
        var ground = site.Ground;
        for (var i = 0; i < 60; i++)
            ground.Stain(new(site.Any(-100, 100), site.Any(-80, 80), site.Any(3, 10), site.Any(2, 5), site.Any(0, 180)),
                i % 3 == 0 ? 0xb9c8d8u : 0xf6f9fcu, .55f);
        ground.Track(Road, 8, 0xa9aaab);
        ground.Road(Road, 5.6f, 0x787776, marks: 0);
        ground.TyreMarks(Road, 4, 0x4a4642, .4f);
        ground.Track(Way.Through((-6, 8), (4, 16), (24, 16)), 4, 0xa9aaab);
        ground.Track(Way.Through((-30, 9), (-22, 18), (-16, 24)), 2.4f, 0xb4b8bb);
        site.KeepFree(Road);
        for (var z = -1f; z <= 1; z += .25f)
            ground.Stain(new(gully.Point(0, z).X, gully.Point(0, z).Y, gully.HalfWidth, 8, gully.Yaw), 0xf6f9fc, .9f);
        site.KeepFree(gully);
    }

    static void Plant(Site site)
    {
        site.Scatter(["SnowPine0", "SnowPine1"], 330, default, 115, room: 2, .7f, 1.25f, IsWood, 0x9fb0c4, 2.4f);
        site.Scatter(["SnowPine0", "SnowPine1"], 900, default, 205, room: 2, .7f, 1.3f, IsWood, 0x9fb0c4, 2.4f, from: 105);
        site.Scatter(["SnowRock"], 190, default, 190, room: 1.6f, .5f, 1.7f, (_, z) => z is < -10 or > 30, 0x8a98a8);
        site.Scatter(["SnowRock", "GreyRock"], 1400, default, 170, room: 1.2f, .5f, 1.7f, (x, z) => site.SlopeAt(x, z) > .52f);

        static bool IsWood(float x, float z) =>
            Noise.Hills(x / 28, z / 28, 2, 31) > -.03f && (z > 34 || z < -14 || MathF.Abs(x) > 46);
    }
}
