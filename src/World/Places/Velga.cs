namespace Kestrova.World;

/// <summary>
/// The harbour: containers in five dull colours, a crane over the quay, a freighter below it. Behind them lie a road, a railway,
/// yards for everything that waits for a ship, and the first houses of the town.
/// </summary>
static class Velga
{
    const float QuayEdgeZ = -14;
    const float QuayHeight = 2.2f;
    const float RailwayZ = 53;
    const float StreetZ = 128;
    const uint Concrete = 0x8f8a7d;
    const uint Asphalt = 0x4d4c49;
    const uint Rail = 0x3b3a38;
    const uint White = 0xc4c0b0;
    const uint Yellow = 0xc49a3a;
    const uint Grass = 0x5d6144;
    const uint LeafShade = 0x2a2c1c;

    public static readonly Place Place = new("Velga", new()
    {
        ToSun = Vector3.Normalize(new(-0.62f, 0.6f, -0.35f)), SunColour = new(3.1f, 2.6f, 1.95f), SkyColour = new(0.5f, 0.64f, 0.86f),
        BounceColour = new(0.33f, 0.33f, 0.31f), FogColour = new(0.72f, 0.76f, 0.78f), FogPerMetre = 0.00022f, Exposure = 0.56f,
        Palette = [0x7f7c74, 0x8a867b, 0x716e67, 0x7b766c, 0x5d5b55, 0x6b675c], GroundDetailAmounts = new(0.3f, 0.12f, 0.12f, 1),
        DeepWaterColour = new(0.010f, 0.055f, 0.07f), ShallowWaterColour = new(0.05f, 0.12f, 0.12f), DustColour = new(0.55f, 0.53f, 0.49f),
        ThermalGain = new(0.14f, 1.5f),
    }, Build);

    static readonly string[] containers = ["BlueContainer", "RedContainer", "GreenContainer", "YellowContainer", "GreyContainer"];
    static readonly string[] cars = ["WhiteCar", "RedCar", "BlueCar", "WhiteCar", "Van"];
    static readonly string[] goods = ["Pallets0", "Pallets1", "Reels", "Pallets0", "Clutter0", "Clutter1"];
    static readonly string[] houses = ["Tenement0", "Tenement1", "CityBlock1", "ValleyHouse1", "ValleyHouse2"];

    static readonly MapRectangle stacks = new(-17, 24.6f, 36, 13.6f);
    static readonly MapRectangle empties = new(-87, 29, 19, 8.5f);
    static readonly MapRectangle trailers = new(92, 30, 19, 7.6f);
    static readonly MapRectangle depot = new(-50, 64.5f, 32, 10.5f);
    static readonly MapRectangle newCars = new(80, 66, 22, 8.5f);
    static readonly MapRectangle storage = new(80, 85, 22, 7.5f);

    /// <summary>What was put down beside walls, stacks and lamps.</summary>
    static readonly (float X, float Z)[] goodsPositions =
    [
        (-106, 3), (-92, 11.6f), (-70, 12), (-57, 13), (-55, 28), (23, 18), (24, 34), (24, 12), (66, 22), (67, 34), (98, 2), (108, 14),
        (-20, 60), (-17, 68), (42, 62), (42, 84), (-90, 64), (-96, 60), (-86, 76), (104, 60), (50, 96),
    ];

    static void Build(Site site, Daytime time)
    {
        site.Shape((_, z) => z < QuayEdgeZ - 1 ? -6 : QuayHeight);
        site.AddSea(level: 0);
        Paint(site);
        for (var i = -20; i < 20; i++)
            site.PutAt("Wall", new(i * 8 + 4, -1.1f, QuayEdgeZ - 0.6f));

        site.AddBuilding("Crane", 2, -5, 180, shade: 0.12f);
        AddStacks(site);
        site.AddBuilding("Warehouse", 46, 30, 180, shade: 0.4f);
        site.AddBuilding("Warehouse", 20, 74, 0);
        for (var i = 0; i < 3; i++)
            site.AddBuilding("OilTank", -70 + i * 20, 64, 0);

        site.PutAt("Freighter", new(-16, 0.2f, -22.5f), 90);
        for (var i = 0; i < 9; i++)
            site.Put(i % 2 == 0 ? "Clutter0" : "Clutter1", -44 + i * 11, 10.5f + i % 3, i * 40);

        AddLamps(site, areOn: time is Daytime.Dusk or Daytime.Night);
        site.Put("BlueCar", 36, 8, 10);
        site.Put("Van", -14, 9.5f, 85);
        AddYards(site);
        AddTown(site);
        AddWear(site);
    }

    /// <summary>Places lamps along the quay, between the stacks and on both sides of the road.</summary>
    static void AddLamps(Site site, bool areOn)
    {
        for (var i = 0; i < 9; i++)
        {
            if (i != 4)   // the crane stands there
                site.AddLamp(-104 + i * 26, -8.5f, 0, areOn);

            site.AddLamp(-98 + i * 24.5f, i % 2 == 0 ? 50.2f : 37.8f, i % 2 == 0 ? 180 : 0, areOn);
        }

        foreach (var (x, z, yaw) in new[] { (-24, 24.6f, 0), (4, 24.6f, 90), (16, 24.6f, 90), (-44, 24.6f, -180), (70, 14, 90), (-84, 20, 0) })
            site.AddLamp(x, z, yaw, areOn);
    }

    static void Paint(Site site)
    {
        var ground = site.Ground;
        ground.Paving(new(0, -4, 300, 9.6f), Concrete, slabWidth: 4);
        ground.Mark(new(0, QuayEdgeZ + 1.2f, 300, 0.16f), Yellow, 0.8f);
        foreach (var yard in new[] { stacks, empties, trailers, newCars })
            ground.PaintRectangle(yard, Asphalt, 0.85f, edgeWidth: 1, groundSoftness: 0);

        foreach (var yard in new[] { depot, storage })
            ground.Paving(yard, 0x7a7064, slabWidth: 3);

        PaintBays(ground, stacks.GetRelativeRectangle(-10, 0, 22, 13), spacing: 4);
        PaintBays(ground, empties.GetRelativeRectangle(0, 0, 18, 7), spacing: 4);
        PaintBays(ground, trailers.GetRelativeRectangle(0, 0, 18, 7), spacing: 4.5f);
        foreach (var x in new[] { -60f, 23, 68, 117 })
            ground.Road(MapCurve.Through((x, 44), (x, 24), (x, 8)), 6, 0x66635d, marks: 0.4f);

        PaintPitch(ground, new(-66, 100, 29, 17));
        ground.Road(MapCurve.Through((-300, 8), (300, 8)), 6, 0x66635d, marks: 0.5f);
        ground.Road(MapCurve.Through((-300, 44), (0, 44), (300, 44)), 9, 0x55534f);
        ground.Road(MapCurve.Through((-300, StreetZ), (300, StreetZ)), 8, 0x55534f);
        ground.Track(MapCurve.Through((-300, RailwayZ), (300, RailwayZ)), 5, 0x6d6459);
        foreach (var rail in new[] { QuayEdgeZ + 3.2f, QuayEdgeZ + 15, RailwayZ - 0.75f, RailwayZ + 0.75f })
            ground.Road(MapCurve.Through((-300, rail), (300, rail)), rail < 20 ? 0.4f : 0.22f, Rail, marks: 0);

        for (var i = 0; i < 70; i++)
            ground.Stain(new(site.Between(-110, 110), site.Between(-10, 80), site.Between(1, 5), site.Between(1, 4), site.Between(0, 180)), 0x35322e, 0.4f);
    }

    /// <summary>The pitch where the dockers play on Sundays.</summary>
    static void PaintPitch(Ground ground, MapRectangle pitch)
    {
        ground.PaintRectangle(pitch with { HalfWidth = pitch.HalfWidth + 4, HalfDepth = pitch.HalfDepth + 4 }, Grass, 1, edgeWidth: 2, groundSoftness: 1);
        ground.Field(pitch, 0x66743e, rowSpacing: 5);
        ground.Stain(new(pitch.X, pitch.Z, 7, 6), 0x857a5a, 0.7f);
        foreach (var side in Shapes.Sides.Both)
        {
            ground.Mark(pitch.GetRelativeRectangle(0, side * pitch.HalfDepth, pitch.HalfWidth, 0.08f), White, 0.8f);
            foreach (var x in new[] { pitch.HalfWidth, pitch.HalfWidth - 9 })
                ground.Mark(pitch.GetRelativeRectangle(side * x, 0, 0.08f, x == pitch.HalfWidth ? pitch.HalfDepth : 10), White, 0.8f);

            foreach (var z in Shapes.Sides.Both)
                ground.Mark(pitch.GetRelativeRectangle(side * (pitch.HalfWidth - 4.5f), z * 10, 4.5f, 0.08f), White, 0.8f);

            ground.Stain(new(pitch.X + side * (pitch.HalfWidth - 2), pitch.Z, 3, 4), 0x857a5a, 0.9f);
        }

        ground.Mark(pitch with { HalfWidth = 0.08f }, White, 0.8f);
    }

    /// <summary>White lines from edge to edge.</summary>
    static void PaintBays(Ground ground, MapRectangle yard, float spacing)
    {
        for (var x = -yard.HalfWidth; x <= yard.HalfWidth; x += spacing)
            ground.Mark(yard.GetRelativeRectangle(x, 0, 0.07f, yard.HalfDepth), White, 0.6f);
    }

    /// <summary>Two rows of stacks with a lane through them.</summary>
    static void AddStacks(Site site)
    {
        for (var column = 0; column < 13; column++)
            for (var row = 0; row < 2; row++)
            {
                var height = site.Pick(0, 1, 2, 3);
                var x = -46 + column * 4.0f + (column > 5 ? 10 : 0);
                var z = 18 + row * 13.2f;
                if (column == 8)   // stays empty; its height is drawn all the same, as all that comes later depends on the draws before it
                    continue;

                for (var level = 0; level < height; level++)
                    site.PutAt(site.Pick(containers),
                        new(x + site.Between(-0.08f, 0.08f), QuayHeight + level * 2.6f, z + site.Between(-0.15f, 0.15f)), site.Pick(0, 180));

                if (height > 0)
                    site.Ground.PaintRectangle(new(x, z, 1.2f, 6), 0x1c1a18, 0.5f, edgeWidth: 1.4f);
            }
    }

    /// <summary>Slabs that were laid anew, and weeds in the joints of the old ones.</summary>
    static void AddWear(Site site)
    {
        for (var i = 0; i < 110; i++)
        {
            var patch = new MapRectangle(site.Between(-170, 170), site.Between(56, 122), site.Between(2, 9), site.Between(2, 6), site.Pick(0, 90));
            if (!site.IsFree(patch, 1))
                continue;

            if (i % 2 == 0)
                site.Ground.Weeds(patch, Grass, 0.55f);
            else
                site.Ground.PaintRectangle(patch, site.Pick(Concrete, Asphalt, 0x77695au), 0.6f, edgeWidth: 0.4f, groundSoftness: 0.1f);
        }
    }

    /// <summary>What waits for a ship, or for a train.</summary>
    static void AddYards(Site site)
    {
        for (var x = -16; x <= 16; x += 4)
            if (x % 16 != 0 && site.Pick(true, true, false))
                PutContainer(site, null, empties.GetPointAtFraction(x / empties.HalfWidth, 0));

        for (var x = -15.75f; x < 16; x += 4.5f)
            if (site.Pick(true, true, false))
                PutContainer(site, "Trailer", trailers.GetPointAtFraction(x / trailers.HalfWidth, 0));

        foreach (var x in new[] { -150, -136, -122, 62, 76, 90, 146 })
            PutContainer(site, "Wagon", new(x, RailwayZ), yaw: 90);

        foreach (var z in new[] { -5.6f, 0, 5.6f })
            for (var x = -19f; x <= 19; x += 2.7f)
                if (site.Between(0, 1) < 0.85f)
                    site.Put(site.Pick(cars), newCars.X + x, newCars.Z + z, site.Between(-2, 2));

        for (var x = -18f; x <= 18; x += 6)
            foreach (var side in Shapes.Sides.Both)
                site.Put(x % 12 == 0 ? "Pipes" : site.Pick(goods), storage.X + x, storage.Z + side * 3.8f, 90);

        foreach (var (x, z) in goodsPositions)
            site.PutWithClearance(site.Pick(goods), x, z, site.Pick(0, 90) + site.Between(-8, 8));

        foreach (var (x, z, yaw) in new[] { (-53f, 12.4f, 70f), (26, 29, 200), (64, 28, 10), (40, 66, 120), (74, 76, 90) })
            site.Put("Forklift", x, z, yaw);

        for (var x = -150; x <= 150; x += 12)
            site.Put("Bollard", x, QuayEdgeZ + 0.6f);

        foreach (var (x, yaw) in new[] { (-132f, 88f), (-118, 92), (-106, 270), (100, 90), (113, 268), (128, 91) })
            site.PutAt("FishingBoat", new(x, 0.1f, QuayEdgeZ - 3), yaw);
    }

    /// <summary>Puts a container on the ground, or a carrier such as a trailer, which has a container on it more often than not.</summary>
    static void PutContainer(Site site, string? carrier, Vector2 position, float yaw = 0)
    {
        const float BedHeight = 1.2f;
        if (carrier != null)
            site.Put(carrier, position.X, position.Y, yaw);

        if (carrier is null || site.Between(0, 1) < 0.7f)
            site.Put(site.Pick(containers), position.X, position.Y, yaw, above: carrier is null ? 0 : BedHeight);

        site.Ground.PaintRectangle(new(position.X, position.Y, 1.2f, 6, yaw), 0x1c1a18, 0.5f, edgeWidth: 1.4f);
    }

    /// <summary>The houses of the dockers, beyond the last street, and sheds on both sides of the harbour.</summary>
    static void AddTown(Site site)
    {
        foreach (var side in Shapes.Sides.Both)
            foreach (var z in new[] { 22, 82 })
                site.AddBuilding("Warehouse", side * 158, z, 0);

        site.MarkAsTaken(new MapRectangle(0, StreetZ, 300, 6));
        site.Ground.PaintRectangle(new(0, StreetZ + 157, 300, 150), Grass, 0.9f, edgeWidth: 4, groundSoftness: 1);
        for (var x = -160f; x < 160; x += site.Between(17, 22))
            for (var z = StreetZ + 15; z < StreetZ + 65; z += 22)
                site.AddBuildingIfFree(site.Pick(houses), x + site.Between(-3, 3), z + site.Between(-2, 3),
                    site.Pick(180, 180, 90) + site.Between(-3, 3), alley: 1);

        site.Scatter(["Tree0", "Tree1", "Tree2", "GreenBush"], 260, new(0, StreetZ + 40), 170, room: 1.5f, smallest: 0.8f, largest: 1.2f,
            (_, z) => z > StreetZ + 6, LeafShade, shadeWidth: 2);
        for (var x = -150f; x < 150; x += site.Between(7, 13))
            site.Plant(site.Pick("Tree0", "Tree1"), x, StreetZ - 7 + site.Between(-0.5f, 0.5f), site.Between(0.7f, 0.9f), LeafShade, shadeWidth: 2);

        for (var x = -150f; x < 150; x += site.Between(8, 24))
            site.Put(site.Pick(cars), x, StreetZ + site.Pick(-4.9f, 4.9f), 90 + site.Between(-4, 4));
    }
}
