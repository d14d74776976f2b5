/*
 * Shapes and fills a river valley from a few curves and tables, and offers it as a Place with its
 * light, water and colours. River and Road are the backbone: the height of the land, the painting,
 * the fields and the trees all depend on the distance to one or both of them. Build shapes the
 * land first, then paints it and adds the houses, and after that gives the ground away step by
 * step. Steps mark the ground they use as taken and later ones ask whether it is free, so whatever
 * comes earlier has the first claim.
 */
namespace Kestrova.World;

/// <summary>
/// The green valley: a river under a road bridge, a village on one bank and a farm on the other, strips of fields,
/// orchards, and trees in groups.
/// </summary>
static class Lomna
{
    const uint Dirt = 0x9a8660;
    const uint LeafShade = 0x2a3418;

    /// <summary>Fields and orchards run along the road.</summary>
    const float FieldYaw = 41;

    /// <summary>
    /// The curves and tables below are filled in only after this constructor has run, so Build must
    /// not be called from within it.
    /// </summary>
    public static readonly Place Place = new("Lomna", new()
    {
        ToSun = Vector3.Normalize(new(-0.55f, 0.62f, 0.45f)), SunColour = new(3.2f, 2.8f, 2.1f), SkyColour = new(0.52f, 0.68f, 0.92f),
        BounceColour = new(0.28f, 0.34f, 0.16f), FogColour = new(0.70f, 0.78f, 0.84f), FogPerMetre = 0.0002f, Exposure = 0.56f,
        Palette = [0x566337, 0x68723f, 0x83804c, 0x77705f, 0x47562f, 0x857a5e], GroundDetailAmounts = new(0.45f, 0.35f, 1, 0),
        DeepWaterColour = new(0.020f, 0.050f, 0.040f), ShallowWaterColour = new(0.09f, 0.11f, 0.06f), DustColour = new(0.45f, 0.40f, 0.29f),
        ThermalGain = new(0.05f, 1.4f),
    }, Build);

    /// <summary>
    /// Stored as points about 3 m apart. DistanceTo measures to the nearest of them, not to the
    /// line between two.
    /// </summary>
    public static readonly Vector2[] River = MapCurve.Through((-500, 120), (-200, 60), (-80, 36), (-10, 14), (40, -12), (120, -60), (300, -90), (500, -200));
    public static readonly Vector2[] Road = MapCurve.Through((-300, -160), (-120, -90), (-38, -34), (-4, -4), (28, 30), (80, 70), (300, 160));

    /// <summary>The bridge runs along the road; its deck is level.</summary>
    public static readonly Vector3 Bridge = new(1, 1.1f, 1.2f);
    /// <summary>
    /// Follows from Road: between (-4, -4) and (28, 30) it goes 32 m in x and 34 m in z, about 43
    /// degrees. If those points move, the bridge must be turned and moved too.
    /// </summary>
    public const float BridgeYaw = 43;

    /// <summary>
    /// The curves pass through the points given, so a lane that starts at a point of the road or of
    /// another lane, such as (-81, -43), joins it there.
    /// </summary>
    static readonly Vector2[][] lanes =
    [
        MapCurve.Through((-38, -34), (-30, -60), (-8, -84), (10, -140), (14, -220)),
        MapCurve.Through((28, 30), (54, 23), (90, 26), (130, 40), (210, 36)),
        MapCurve.Through((-70, -57), (-81, -43), (-112, -45), (-160, -34), (-230, -40)),
        MapCurve.Through((-81, -43), (-86, -18), (-80, 8), (-68, 20)),
        MapCurve.Through((80, 70), (56, 100), (4, 102), (-60, 106), (-150, 84)),
    ];

    /// <summary>
    /// AddGardens picks out the houses by the start of their names: a model not called ValleyHouse
    /// gets no garden.
    /// </summary>
    static readonly (string Name, float X, float Z, float Yaw)[] houses =
    [
        ("ValleyHouse0", -34, -14, 130), ("ValleyHouse1", -20, -44, 40), ("ValleyHouse1", -54, -30, 40),
        ("BellTower", -72, -30, 220), ("ValleyHouse1", -93, -56, 130), ("ValleyHouse0", -99, -31, 20),
        ("ValleyHouse2", -62, -66, 310), ("ValleyHouse0", -94, -88, 300), ("Barn", -148, -54, 76), ("ValleyHouse2", -132, -78, 140),
        ("Barn", 45, 10, 115), ("Granary", 64, 11, 10), ("ValleyHouse2", 22, 46, 130), ("ValleyHouse0", 53, 36, 40),
        ("ValleyHouse0", 92, -84, 20), ("ValleyHouse1", 96, 96, 120), ("ValleyHouse2", -46, 118, 80), ("Barn", 4, 120, 15),
        ("ValleyHouse0", -112, 76, 30), ("ValleyHouse1", -4, -150, 60),
    ];

    /// <summary>Ground that people have worn bare.</summary>
    static readonly MapRectangle farmyard = new(52, 22, 22, 11);

    /// <summary>The green of the village.</summary>
    static readonly MapRectangle green = new(-81, -42, 11, 9, FieldYaw);

    static readonly MapRectangle[] orchards = [new(16, -74, 17, 24, FieldYaw), new(-48, -92, 14, 17, FieldYaw), new(-112, -8, 14, 11, 12), new(102, 50, 11, 9, -12)];
    static readonly MapRectangle[] harvestedFields = [new(73, 46, 8, 9, 50), new(-58, -2, 17, 11, FieldYaw)];

    static readonly (uint Colour, float RowSpacing)[] crops =
        [(0xa8924c, 1.1f), (0xa8954f, 1.5f), (0x667f3a, 1.5f), (0x7f8c44, 1.1f), (0x75603f, 1.3f), (0x80663f, 1.8f)];

    /// <summary>
    /// Shared by AddStrip and Plant, so that woods grow where fields were left out. A higher
    /// threshold means fewer trees and more fields.
    /// </summary>
    static bool IsWood(float x, float z) => Noise.Hills(x / 26, z / 26, 2, 31) > 0.085f;

    static void Build(Site site, Daytime time)
    {
        site.Shape(GetHeight);
        site.Ground.WaterLevel = -0.9f;
        // Points of the road within 19 m of the river are left out, so that the road is not
        // levelled across the river bed under the bridge.
        site.Flatten(Road.Where(p => River.DistanceTo(p.X, p.Y) > 19).ToArray(), 12);
        Paint(site);
        var bridge = site.PutAt("Bridge", Bridge, BridgeYaw);
        bridge.Layer = Layers.IndexOf("Ground");   // can be walked on
        bridge.Add<MeshCollider>();
        foreach (var (name, x, z, yaw) in houses)
            site.AddBuilding(name, x, z, yaw);

        site.PutWithClearance("Van", -71, -46, 130);
        site.PutWithClearance("Clutter1", 56, 17, 30);
        // From here on the order decides who gets the ground: gardens, orchards and harvested
        // fields before the many strips, and wild plants in what is left.
        AddGardens(site);
        Array.ForEach(orchards, orchard => AddOrchard(site, orchard));
        Array.ForEach(harvestedFields, field => AddHarvestedField(site, field));
        AddFields(site);
        Plant(site);
    }

    static float GetHeight(float x, float z)
    {
        var distance = River.DistanceTo(x, z);
        // Goes from 0 in the river to 1 on dry land. Where the noise is 0, the bank starts 8 m
        // from the middle of the river and is complete at 17 m; the noise moves that line in and
        // out.
        var bank = Noise.SmoothStep(0, 9, distance - 8 - 4 * Noise.Hills(x / 25, z / 25, 2, 5));
        // The bed lies at -3.4, 2.5 m under the water level, and a complete bank at 0.8 plus small
        // hills. Beyond 45 m the valley's sides climb until 185 m: at 115 m the factor is 0.5,
        // which adds 8 m and half of the large hills.
        return -3.4f + bank * 4.2f + Noise.Hills(x / 40, z / 40, 3, 7) * 1.6f * bank
            + Math.Clamp((distance - 45) / 140, 0, 1) * (16 + Noise.Hills(x / 160, z / 160, 4, 2) * 50);
    }

    static void Paint(Site site)
    {
        var ground = site.Ground;
        for (var i = 0; i < 160; i++)   // lush and dry grass
        {
            var patch = new MapRectangle(site.Between(-220, 170), site.Between(-180, 160), site.Between(6, 15), site.Between(4, 9), FieldYaw);
            if (River.DistanceTo(patch.X, patch.Z) > 28)
                ground.Weeds(patch, i % 3 == 0 ? 0x8a8a4cu : 0x4a6232u, 0.55f);
        }

        ground.Stain(farmyard, Dirt, 1);
        ground.Stain(green with { HalfWidth = 19, HalfDepth = 16 }, Dirt, 0.9f);
        foreach (var lane in lanes)
            site.AddLane(lane, 4.2f, Dirt);

        // Comes after the lanes, because two of them run through the green and would cover its
        // paving.
        ground.Paving(green, 0x7d7464, slabWidth: 1.3f);
        // The track is wider than the road on top of it, which leaves almost a metre of dirt on
        // each side.
        ground.Track(Road, 8.4f, Dirt, 0.7f);
        ground.Road(Road, 6.5f, 0x6a655c, marks: 0.6f);
        ground.TyreMarks(Road, 4.4f, 0x3a332a, 0.3f);
        site.MarkAsTaken(Road);
        site.MarkAsTaken(farmyard);
        site.MarkAsTaken(green);
    }

    /// <summary>Beds of greens beside each house, where there is room.</summary>
    static void AddGardens(Site site)
    {
        foreach (var (_, x, z, yaw) in houses.Where(house => house.Name.StartsWith("ValleyHouse")))
            foreach (var (aside, along) in new[] { (-9.5f, 0f), (0, 12), (0, -12) })
            {
                // The small rectangle only lends its position and yaw, so that the offsets turn
                // with the house. Every one of the three places that is free gets a bed, not just
                // the first.
                var bed = new MapRectangle(x, z, 1, 1, yaw).GetRelativeRectangle(aside, along, 3.4f, 3.8f);
                if (CanSow(site, bed, 0.5f))
                    Sow(site, bed, site.Pick(0x5f7d38u, 0x6d5a3cu), rowSpacing: 1);
            }
    }

    static void AddOrchard(Site site, MapRectangle orchard)
    {
        // Points are tested one at a time as the loop runs, so each test sees what was planted
        // before it.
        foreach (var point in orchard.Points(spacing: 9.5f).Where(point => site.IsFree(point.X, point.Y, 1.5f)))
        {
            site.Ground.Stain(new(point.X, point.Y, 3, 7, orchard.Yaw), 0x85744a, 0.85f);
            site.Plant("FruitTree", point.X, point.Y, site.Between(0.8f, 1), LeafShade, shadeWidth: 1.6f);
        }

        // Must follow the planting: if the orchard were marked first, IsFree would turn down its
        // own trees.
        site.MarkAsTaken(orchard);
    }

    static void AddHarvestedField(Site site, MapRectangle field)
    {
        // Sown without asking CanSow, so the table itself must keep these fields clear of the
        // river, roads and houses.
        Sow(site, field, 0xb39c58, rowSpacing: 1.5f);
        // The bales' points keep 3 m from the edge, so with a shift of up to 1.5 m they still
        // stand inside the field.
        foreach (var point in (field with { HalfWidth = field.HalfWidth - 3, HalfDepth = field.HalfDepth - 3 }).Points(spacing: 10))
            site.Put("Bale", point.X + site.Between(-1.5f, 1.5f), point.Y + site.Between(-1.5f, 1.5f), site.Between(0, 90));
    }

    /// <summary>Plots of three strips.</summary>
    static void AddFields(Site site)
    {
        var valley = new MapRectangle(-30, -5, 1, 1, FieldYaw);
        for (var across = -4; across <= 4; across++)
            for (var along = -4; along <= 4; along++)
            {
                // Nine by nine plots, 40 m wide on a grid of 50 by 46 m. The yaw is replaced, not
                // added to, and the pick of 0 or 90 decides which way the strips run.
                var plot = valley.GetRelativeRectangle(across * 50, along * 46, 20, 20) with { Yaw = FieldYaw + site.Pick(0, 90) + site.Between(-4, 4) };
                // Strips are 12.4 m wide and 13.6 m apart, which leaves 1.2 m between them, and
                // the outer ones end at 19.8 m, just inside the plot.
                for (var strip = -1; strip <= 1; strip++)
                    AddStrip(site, plot.GetRelativeRectangle(strip * 13.6f, 0, 6.2f, 20));
            }
    }

    /// <summary>Sows a strip of a field, outside woods. If a road, a house or the river is in its way, the strip is shortened at one end, or left out.</summary>
    static void AddStrip(Site site, MapRectangle area)
    {
        var (colour, rowSpacing) = site.Pick(crops);
        // The first shift that fits wins, so the longest strip is tried first. A shift of 6 cuts
        // the half depth from 20 to 14 and covers -8 to 20: one end stays in place and the other
        // gives up 12 m.
        foreach (var shift in new float[] { 0, 6, -6, 11, -11 })
        {
            var field = area.GetRelativeRectangle(0, shift, area.HalfWidth, area.HalfDepth - MathF.Abs(shift));
            // Only the middle of the strip is tested for woods, so its ends may reach in among the
            // trees.
            if (IsWood(field.X, field.Z) || !CanSow(site, field, 0.6f))
                continue;

            Sow(site, field, colour, rowSpacing);
            return;
        }
    }

    /// <summary>
    /// The distance to the river is checked only at points 14 m apart. The 19 m leave a belt along
    /// the water that Plant fills with trees.
    /// </summary>
    static bool CanSow(Site site, MapRectangle field, float room) =>
        field.Points(spacing: 14).All(point => River.DistanceTo(point.X, point.Y) > 19) && site.IsFree(field, room);

    /// <summary>
    /// Does not check the ground itself; marking it as taken keeps later strips and beds off it.
    /// </summary>
    static void Sow(Site site, MapRectangle field, uint colour, float rowSpacing)
    {
        site.Ground.PaintRectangle(field, 0x3a4a26, 0.75f, edgeWidth: 1.5f, groundSoftness: 1);
        site.Ground.Field(field, colour, rowSpacing);
        site.MarkAsTaken(field);
    }

    /// <summary>Trees follow the water and the road, and stand in groups, never evenly.</summary>
    static void Plant(Site site)
    {
        Vector2 middle = new(-30, -5);
        // The noise thins out only the trees along the river and the road, and so leaves gaps in
        // their rows; woods are not affected by it. Tree0 is listed twice to make it more
        // frequent.
        site.Scatter(["Tree0", "Tree1", "Tree0", "Tree2"], 3400, middle, 215, room: 2.4f, smallest: 0.8f, largest: 1.3f, (x, z) =>
            IsWood(x, z) || ((River.DistanceTo(x, z) is > 12 and < 19 || Road.DistanceTo(x, z) < 10)
            && Noise.Hills(x / 12, z / 12, 2, 35) > -0.02f), LeafShade, shadeWidth: 2.4f);
        site.Scatter(["GreenBush"], 1700, middle, 200, room: 0.3f, smallest: 0.8f, largest: 1.6f, (x, z) =>
            River.DistanceTo(x, z) < 20 || Noise.Hills(x / 18, z / 18, 2, 41) > 0.06f, shadeColour: 0x33401c, shadeWidth: 1);
        // The stones lie on the slope of the bank, which rises between about 8 and 17 m from the
        // middle of the river.
        site.Scatter(["GreyRock"], 260, middle, 200, room: 0.5f, smallest: 0.3f, largest: 0.9f, (x, z) => River.DistanceTo(x, z) is > 9 and < 16);
    }
}
