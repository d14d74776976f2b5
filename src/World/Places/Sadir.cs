namespace Kestrova.World;

/// <summary>The desert town: flat roofs along one dark road, market stalls, palms, and a dry river in the west.</summary>
static class Sadir
{
    const uint ShadeColour = 0x4a3a26;
    const uint TroddenEarth = 0x8f7856;
    const float BedWidth = 17;
    const float BedDepth = 1.7f;

    public static readonly Place Place = new("Sadir", new(), Build);

    /// <summary>The road through the town.</summary>
    public static readonly Vector2[] Road = MapCurve.Through((-500, -40), (-220, -12), (-90, 4), (0, -2), (90, -8), (240, 30), (500, 60));

    /// <summary>The track that crosses the road.</summary>
    public static readonly Vector2[] Track = MapCurve.Through((6, -300), (2, -120), (4, -2), (-8, 90), (-30, 300));

    static readonly Vector2[] river = [.. Enumerable.Range(-100, 201).Select(step => new Vector2(GetRiverX(step * 3), step * 3))];

    static readonly Vector2[][] lanes =
    [
        MapCurve.Through((-140, -44), (-70, -39), (0, -37), (60, -39), (118, -36)),
        MapCurve.Through((-138, 52), (-70, 56), (0, 59), (60, 57), (116, 60)),
        MapCurve.Through((-72, -70), (0, -68), (96, -71)),
        MapCurve.Through((-31, -96), (-29, -40), (-29, 0), (-31, 30), (-29, 94)),
        MapCurve.Through((40, -100), (42, -40), (41, -3)),
        MapCurve.Through((31, -3), (31, 40), (33, 96)),
        MapCurve.Through((76, -84), (75, -8), (73, 40), (76, 86)),
    ];

    /// <summary>Room for units that shut the road in the east, and the river in the south.</summary>
    static readonly MapRectangle[] checkpoints = [new(55, -5, HalfWidth: 9, HalfDepth: 11), new(-86, 103, HalfWidth: 15, HalfDepth: 9)];

    static readonly string[] houses = ["DesertHouse0", "DesertHouse1", "DesertHouse2", "DesertHouse3"];
    static readonly string[] palms = ["Palm0", "Palm1"];
    static readonly uint[] crops = [0x6f7a42, 0x7d8049, 0x5f7040, 0x9a8d5c];

    /// <summary>The x of the river's middle at this z.</summary>
    public static float GetRiverX(float z) => -92 + 11 * MathF.Sin(z / 38) + 4 * MathF.Sin(z / 17 + 1);

    static void Build(Site site, Daytime time)
    {
        site.Shape((x, z) => Noise.Hills(x / 220, z / 220, 4, 3) * 22 * Math.Clamp((MathF.Abs(z + 10) - 40) / 120, 0.12f, 1)
            + Noise.Hills(x / 30, z / 30, 3, 8) * 1.2f - BedDepth * Noise.SmoothStep(BedWidth * 0.8f, BedWidth * 0.3f, MathF.Abs(x - GetRiverX(z))));
        site.Flatten(Road, 16);
        site.Flatten(Track, 12);
        Paint(site);
        Array.ForEach(checkpoints, site.MarkAsTaken);
        AddMarket(site);
        AddFields(site);
        AddHouses(site);
        AddYards(site);
        Plant(site);
        if (time == Daytime.Night)
            AddLamps(site);
    }

    /// <summary>Places lamps in the lanes. The road is dark, as those who drive there like it.</summary>
    static void AddLamps(Site site)
    {
        foreach (var lane in lanes)
            for (var i = 6; i < lane.Length; i += 13)
                if (MathF.Abs(lane[i].Y - Road.ZAt(lane[i].X)) > 16 && lane[i].Length() < 120)
                    site.AddLamp(lane[i].X + 3.2f, lane[i].Y + 3.2f, 225, isOn: true);
    }

    static void Paint(Site site)
    {
        var ground = site.Ground;
        for (var i = 0; i < 60; i++)
            ground.Stain(new(site.Between(-220, 200), site.Between(-200, 200), site.Between(5, 16), site.Between(4, 10), site.Between(0, 180)),
                i % 2 == 0 ? 0xd6c096u : 0x9c8258u, 0.5f);

        for (var z = -200f; z < 200; z += 4)   // the banks keep a little water
            ground.Weeds(new(GetRiverX(z) + site.Pick(-1, 1) * site.Between(10, 16), z, site.Between(3, 6), site.Between(5, 10)), 0x6f7446, 0.6f);

        foreach (var lane in lanes)
            site.AddLane(lane, 4.8f, TroddenEarth);

        ground.RiverBed(river, BedWidth, 0x9f9178);
        ground.TyreMarks(river, 3, 0x5a4e3c, 0.4f);
        site.MarkAsTaken(river, BedWidth);
        site.AddLane(Track, 6, 0x9c845f);
        ground.Paving(new(21, 9.4f, 12.5f, 4, 4), 0x9a886c, slabWidth: 1.6f);
        ground.Paving(new(-15, -9, 10.5f, 3.6f, 4), 0x9a886c, slabWidth: 1.6f);
        ground.Road(Road, 8.5f, 0x5f5a54);
        ground.TyreMarks(Road, 5, 0x2e2a26, 0.35f);
        for (var x = -200f; x < 200; x += site.Between(9, 30))   // sand drifts over it
            ground.Stain(new(x, Road.ZAt(x) + site.Pick(-4.4f, 4.4f), site.Between(3, 8), site.Between(1.2f, 2.4f)), 0xb59b72, 0.8f);

        site.MarkAsTaken(Road);
    }

    static void AddMarket(Site site)
    {
        site.MarkAsTaken(new MapRectangle(2, -1, 30, 14));
        for (var i = -3; i < 5; i++)
            site.Put("Pole", i * 24 + 6, 8.3f - 0.6f * i, 91);

        string[] stalls = ["RedStall", "BlueStall", "YellowStall"];
        for (var i = 0; i < 4; i++)
            site.Put(stalls[i % 3], -8 - i * 4.6f, -9.6f);

        for (var i = 0; i < 4; i++)
            site.Put(stalls[(i + 1) % 3], 12.5f + i * 4.4f, 9.2f - i * 0.3f, 180);

        (string, float, float, float)[] things =
        [
            ("WhiteCar", 24, 3, 95), ("RedCar", -39, 8.6f, 95), ("Van", -8, 9.3f, 92), ("BlueCar", 10, 30, 178),
            ("WhiteCar", -3.5f, -28, 4), ("RedCar", 10.4f, -22, 176),
            ("Clutter0", -14, 11.5f, 20), ("Clutter1", 12, -14.6f, 70), ("Clutter0", 36, 11, 200), ("Clutter1", -35, -12.5f, 0),
            ("SandRubble", -8, -15, 0), ("SandRubble", 35, -15, 40), ("SandRubble", -44, 14, 80),
        ];
        foreach (var (name, x, z, yaw) in things)
            site.PutWithClearance(name, x, z, yaw);

        foreach (var (x, z) in new[] { (-9.5f, 20f), (29, -14), (-24, 11), (-5, -19), (11.5f, 23), (47, 8), (-53, -9) })
            site.Plant(site.Pick(palms), x, z, site.Between(0.9f, 1.15f), ShadeColour, shadeWidth: 1.7f);
    }

    /// <summary>Small watered fields, on the far bank and around the town.</summary>
    static void AddFields(Site site)
    {
        for (var z = -170f; z < 170; z += 19)
            for (var distance = 27; distance < site.Between(50, 90); distance += 23)   // drawn anew for each field
                Sow(new(GetRiverX(z) - distance - site.Between(0, 4), z, site.Between(7, 9.5f), site.Between(5, 7.5f), site.Between(-6, 6)));

        for (var i = 0; i < 26; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 26);
            Sow(new(sin * site.Between(120, 140), cos * site.Between(104, 124), site.Between(9, 15), site.Between(7, 11), site.Pick(0, 90) + site.Between(-8, 8)));
        }

        void Sow(MapRectangle field)
        {
            if (!site.IsFree(field, 1))
                return;

            site.Ground.PaintRectangle(field, 0x6d5838, 0.7f, edgeWidth: 1.6f);
            site.Ground.Field(field, site.Pick(crops), rowSpacing: 1.2f);
            site.MarkAsTaken(field);
        }
    }

    static void AddHouses(Site site)
    {
        (string, float, float, float)[] fixedHouses =
        [
            ("DesertHouse1", -18, 20, 180), ("DesertHouse0", 22, 18, 180), ("Compound", -49, 31, 0), ("DesertHouse2", -53, 33, 90),
            ("DesertHouse3", 26, -24, 0), ("DesertHouse0", -18, -24, 5), ("DesertHouse1", 46, 22, 182), ("DesertHouse2", -47, -20, 0),
            ("DesertHouse0", 20, 44, 90), ("DesertHouse3", -16, 46, 92), ("DesertHouse2", 22, -50, 0), ("DesertHouse1", -18, -52, 0),
            ("DesertHouse0", 53, -26, 0), ("Watchtower", 10.5f, 12.5f, 0),
        ];
        foreach (var (name, x, z, yaw) in fixedHouses)
            site.AddBuilding(name, x, z, yaw);

        site.Ground.Paving(new(-49, 31, 12.8f, 10.8f), 0xa08a6c);
        site.Ground.Field(new(-41.5f, 27, 3.6f, 5), crops[2], rowSpacing: 1.2f);
        site.MarkAsTaken(new MapRectangle(-49, 31, 13, 11));
        site.MarkAsTaken(new MapRectangle(2, 0, 11, 66));
        for (var i = 0; i < 3000; i++)
            AddBuildingIfFree(site.Between(-82, 104), site.Between(-90, 88), alley: 1.1f);

        for (var i = 0; i < 110; i++)
            AddBuildingIfFree(site.Between(-190, 170), site.Between(-160, 160), alley: 6);

        void AddBuildingIfFree(float x, float z, float alley) =>
            site.AddBuildingIfFree(site.Pick(houses), x, z, site.Pick(0, 90, 180, 270) + site.Between(-3, 3), alley);
    }

    /// <summary>What people keep between their houses: beds of greens, rugs in the sun, drums and crates.</summary>
    static void AddYards(Site site)
    {
        for (var i = 0; i < 620; i++)
        {
            var yard = new MapRectangle(site.Between(-82, 104), site.Between(-86, 84), site.Between(1.8f, 3.4f), site.Between(1.8f, 3), site.Pick(0, 90));
            if (!site.IsFree(yard, 0.4f))
                continue;

            site.MarkAsTaken(yard);
            if (i % 4 == 0)
                site.Put(site.Pick("Clutter0", "Clutter1"), yard.X, yard.Z, site.Between(0, 360));
            else if (i % 4 == 1)
                foreach (var side in Shapes.Sides.Both)
                    site.Ground.Mark(yard.GetRelativeRectangle(side * 0.9f, site.Between(-0.5f, 0.5f), 0.6f, 1.1f), site.Pick(0x8a4436u, 0x46606eu, 0x9a6c3au), 0.9f);
            else
            {
                site.Ground.PaintRectangle(yard, 0x6d5838, 0.7f, edgeWidth: 0.9f);
                site.Ground.Field(yard, site.Pick(crops), rowSpacing: 1);
            }
        }
    }

    /// <summary>Plants palms as far as the drone can look.</summary>
    static void Plant(Site site)
    {
        Vector2 middle = new(-25, 0);
        site.Scatter(palms, 150, default, 100, room: 1.2f, smallest: 0.85f, largest: 1.15f, shadeColour: ShadeColour);
        site.Scatter(palms, 1500, middle, 215, room: 1.2f, smallest: 0.8f, largest: 1.2f, (x, z) => MathF.Abs(x - GetRiverX(z)) < 19
            || (new Vector2(x, z).Length() > 95 && Noise.Hills(x / 45, z / 45, 2, 17) > 0.13f), ShadeColour);
        site.Scatter(["DryBush"], 800, middle, 215, room: 0.6f, smallest: 0.6f, largest: 1.4f, shadeColour: 0x6a5a3c, shadeWidth: 1);
        site.Scatter(["DesertRock"], 220, middle, 215, room: 1.5f, smallest: 0.4f, largest: 1.4f, (x, z) => x < -70 || new Vector2(x, z).Length() > 100, shadeColour: 0x5a4a34);
        for (var z = -170f; z < 170; z += site.Between(5, 13))
        {
            var x = GetRiverX(z) + site.Pick(-1, 1) * site.Between(6, 8);
            if (Road.DistanceTo(x, z) > 7)
                site.Plant("DesertRock", x, z, site.Between(0.3f, 0.7f), shadeColour: 0x5a4a34, shadeWidth: 1.7f);
        }
    }
}
