namespace Kestrova.World;

/// The green valley: a river under a road bridge, fields in three colours, trees in groups.
static class Lomna
{
    const uint Dirt = 0x9a8660;

    public static readonly Place Place = new("Lomna", new()
    {
        ToSun = Vector3.Normalize(new(-.55f, .62f, .45f)), Sun = new(3.2f, 2.8f, 2.1f), Sky = new(.52f, .68f, .92f),
        Bounce = new(.28f, .34f, .16f), Fog = new(.70f, .78f, .84f), FogPerMetre = .0002f, Exposure = .56f,
        Palette = [0x566337, 0x68723f, 0x83804c, 0x77705f, 0x47562f, 0x857a5e], GroundMix = new(.45f, .35f, 1, 0),
        DeepWater = new(.020f, .050f, .040f), ShallowWater = new(.09f, .11f, .06f), Dust = new(.45f, .40f, .29f),
    }, Build);

    public static readonly Vector2[]
        River = Way.Through((-500, 120), (-200, 60), (-80, 36), (-10, 14), (40, -12), (120, -60), (300, -90), (500, -200)),
        Road = Way.Through((-300, -160), (-120, -90), (-38, -34), (-4, -4), (28, 30), (80, 70), (300, 160)),
        Lane = Way.Through((-38, -34), (-30, -60), (-8, -84), (10, -140)),
        FarmLane = Way.Through((28, 30), (54, 22), (90, 26));

    /// The bridge runs along the road; its deck is level.
    public static readonly Vector3 Bridge = new(1, 1.1f, 1.2f);
    public const float BridgeYaw = 43;

    static readonly (Spot Spot, uint Colour)[] fields =
    [
        (new(-62, 2, 24, 17, 41), 0xb59c4c), (new(6, -48, 22, 14, 45), 0x6d8a38), (new(62, 54, 18, 14, 20), 0xc2a85a),
        (new(-18, 62, 26, 18, 20), 0x7a5f3e), (new(60, -70, 26, 18, 30), 0x8f9a44), (new(-66, -70, 20, 22, 30), 0x86643f),
        (new(-128, -18, 26, 17, 12), 0x6d8a38), (new(-124, -58, 22, 15, 35), 0xc2a85a), (new(-172, -38, 22, 20, 20), 0x7a5f3e),
        (new(-92, -112, 24, 16, 42), 0x8f9a44), (new(-38, -132, 22, 18, 15), 0xb59c4c), (new(28, -120, 24, 17, 28), 0x6d8a38),
        (new(122, 10, 22, 17, 15), 0x8f9a44), (new(118, 66, 24, 18, 28), 0xb59c4c), (new(34, 92, 26, 17, 25), 0x6d8a38),
        (new(-72, 92, 24, 18, 8), 0xc2a85a), (new(72, 122, 22, 17, 35), 0x86643f), (new(-150, 92, 26, 18, 12), 0x8f9a44),
    ];

    static bool InField(float x, float z) => fields.Any(field => field.Spot.Contains(x, z, margin: 1.5f));

    static void Build(Site site, Daytime time)
    {
        site.Shape(Height);
        site.Ground.Water = -.9f;
        site.Level(Road.Where(p => River.DistanceTo(p.X, p.Y) > 19).ToArray(), 12);
        Paint(site);
        var bridge = site.PutAt("Bridge", Bridge, BridgeYaw);
        bridge.Layer = Layers.Number("Ground");   // can be walked on
        bridge.Add<MeshCollider>();
        (string, float, float, float)[] houses =
        [
            ("ValleyHouse0", -34, -14, 130), ("ValleyHouse1", -20, -44, 40), ("Barn", 42, 8, 115),
            ("ValleyHouse2", 22, 46, 130), ("ValleyHouse0", 50, 36, 40), ("ValleyHouse1", -56, -34, 40),
            ("Barn", -148, -58, 60), ("ValleyHouse2", -134, -78, 140), ("ValleyHouse0", 92, -84, 20), ("ValleyHouse1", 96, 96, 120),
            ("ValleyHouse2", -46, 118, 80), ("Barn", 4, 116, 15), ("ValleyHouse0", -112, 66, 30), ("ValleyHouse1", -4, -150, 60),
        ];
        foreach (var (name, x, z, yaw) in houses)
            site.House(name, x, z, yaw);
        for (var i = 0; i < 9; i++)
            site.Put("Bale", 54 + i % 3 * 7 + site.Any(-1, 1), 48 + i / 3 * 6, site.Any(0, 90));
        Plant(site);
    }

    static float Height(float x, float z)
    {
        var distance = River.DistanceTo(x, z);
        var bank = Noise.Step(0, 9, distance - 8 - 4 * Noise.Hills(x / 25, z / 25, 2, 5));
        return -3.4f + bank * 4.2f + Noise.Hills(x / 40, z / 40, 3, 7) * 1.6f * bank
            + Math.Clamp((distance - 45) / 140, 0, 1) * (16 + Noise.Hills(x / 160, z / 160, 4, 2) * 50);
    }

    static void Paint(Site site)
    {
        var ground = site.Ground;
        foreach (var (spot, colour) in fields)
            ground.Field(spot, colour);
        ground.Road(Road, 6.5f, 0x6a655c, marks: .6f);
        ground.TyreMarks(Road, 4.4f, 0x3a332a, .3f);
        ground.Track(Lane, 4.5f, Dirt);
        ground.Track(FarmLane, 4.5f, Dirt);
        site.KeepFree(Road);
        site.KeepFree(Lane);
        site.KeepFree(FarmLane);
    }

    /// Trees follow the water and stand in groups, never evenly.
    static void Plant(Site site)
    {
        Vector2 middle = new(-30, -5);
        site.Scatter(["Tree0", "Tree1", "Tree0", "Tree2"], 3400, middle, 215, room: 1.6f, .75f, 1.25f, (x, z) =>
            !InField(x, z) && (Noise.Hills(x / 26, z / 26, 2, 31) > .085f
                || River.DistanceTo(x, z) is > 12 and < 19 && Noise.Hills(x / 12, z / 12, 2, 35) > -.02f), 0x2a3418, 2.4f);
        site.Scatter(["GreenBush"], 1500, middle, 200, room: .7f, .7f, 1.5f, (x, z) =>
            !InField(x, z) && (River.DistanceTo(x, z) < 20 || Noise.Hills(x / 18, z / 18, 2, 41) > .08f), 0x33401c, 1);
        site.Scatter(["GreyRock"], 130, middle, 200, room: .5f, .3f, .9f, (x, z) => River.DistanceTo(x, z) is > 9 and < 16);
    }
}
