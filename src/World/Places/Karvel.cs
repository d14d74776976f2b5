/*
 * Lays out a ruined town and its airfield from coordinate tables and random draws, and offers it
 * as one Place together with its light, fog and palette. Place holds Build as a callback, and
 * Build hands one Site through a chain of steps that paint its ground and put things on it. The
 * street, column and row tables share one grid in metres, so moving a street means moving the
 * plots beside it. Ground paint is layered: later steps cover earlier ones, which makes the order
 * of the calls matter.
 */
namespace Kestrova.World;

/// <summary>The old capital: ruins and painted tenements around a crossing, craters, parks gone wild, a few lit windows and lamps.</summary>
static class Karvel
{
    const uint Soot = 0x201e1c;
    const uint Pavement = 0x6b675f;
    const uint Asphalt = 0x403f3f;
    const uint White = 0xb8b2a0;
    const uint Grass = 0x474e32;

    /// <summary>
    /// Static fields are initialised from top to bottom, so the tables below are still null while
    /// this constructor runs. Build is only handed over here and must not be called before the
    /// class is fully initialised.
    /// </summary>
    public static readonly Place Place = new("Karvel", new()
    {
        ToSun = Vector3.Normalize(new(-0.5f, 0.62f, -0.42f)), SunColour = new(3.4f, 2.95f, 2.25f), SkyColour = new(0.50f, 0.63f, 0.88f),
        BounceColour = new(0.40f, 0.36f, 0.30f), FogColour = new(0.70f, 0.72f, 0.74f), FogPerMetre = 0.00016f, Exposure = 0.58f,
        Palette = [0x59544b, 0x645e52, 0x48443d, 0x77716a, 0x3e4234, 0x5a5650], GroundDetailAmounts = new(0.5f, 0.4f, 0.5f, 0),
        DustColour = new(0.56f, 0.52f, 0.47f), ThermalGain = new(0.16f, 1.55f),
    }, Build);

    /// <summary>The middles of the streets from east to west; the main street lies at 0.</summary>
    static readonly float[] eastWest = [-120, -60, 0, 60, 120];

    /// <summary>The middles of the streets from north to south; the avenue lies at 0.</summary>
    static readonly float[] northSouth = [-88, 0, 90];

    /// <summary>The middles of the plots.</summary>
    static readonly float[] columns = [-147, -126, -105, -71, -50, -29, 14, 35, 56, 76, 107, 128, 149];
    /// <summary>
    /// Rows come in pairs, 18 m on either side of an east-west street: -138 and -102 flank the
    /// street at -120. North is towards negative z. Each row here needs a string in plots, and each
    /// column a letter in it.
    /// </summary>
    static readonly float[] rows = [-138, -102, -78, -42, -18, 18, 42, 78, 102, 138];

    /// <summary>
    /// What stands on the plots, north at the top. R a ruin, F one that still burns, B a block of flats, T a tenement, P a park,
    /// M a square with a monument, C a car park, and X rubble.
    /// </summary>
    static readonly string[] plots =
    [
        "RBXRTBTRXBRTR",
        "TRBXRTRBPRBXT",
        "BXRTPRBTRCTRB",
        "RTBRCTRPTXRBP",
        "XRTBRTMRBTFXR",
        "TPRTFBBRCRTRB",
        "RBXRPPTXRBPTR",
        "BTRBRTRFTXRBT",
        "RXBPTRBTCRTRX",
        "TRRBXTRXBTRBR",
    ];

    static readonly string[] cars = ["WhiteCar", "RedCar", "BlueCar", "Van"];

    /// <summary>
    /// The streets must be painted before the plots, and the yards after the war damage, so that
    /// lawns and beds lie over its marks.
    /// </summary>
    static void Build(Site site, Daytime time)
    {
        site.Shape((x, z) => Noise.Hills(x / 20, z / 20, 3, 8) * 0.4f);
        Paint(site);
        // Even rows lie north of their street and get yaw 0, which looks towards positive z; odd
        // rows lie south of it and are turned by 180. Row 0 at -138 thus faces the street at -120,
        // and so does row 1 at -102. Adding a single row in the middle would turn all later ones
        // away from their streets.
        for (var row = 0; row < rows.Length; row++)
            for (var column = 0; column < columns.Length; column++)
                FillPlot(site, new(columns[column], rows[row], 9, 8, row % 2 == 0 ? 0 : 180), plots[row][column]);

        AddLamps(site, areOn: time != Daytime.Day);
        AddWarDamage(site);
        AddBelongings(site);
        AddYards(site);
        // Has to come last: the scattering reaches a radius of 170 and the streets run on to x =
        // 300, so this step must remove the things and paint over the streets that lie in its way.
        AddAirfield(site, areLightsOn: time != Daytime.Day);
    }

    /// <summary>East of the town the main street ends at a runway.</summary>
    static void AddAirfield(Site site, bool areLightsOn)
    {
        // Things with a model and a position beyond this x are destroyed. It lies between the last
        // plots, which end at 149 + 9 = 158, and the slabs of the runway, which begin at 165, so
        // the town's own buildings survive.
        const float West = 163;
        const float Middle = 180;
        const float HalfWidth = 13;
        const float HalfLength = 190;
        // rubble and trees that were scattered over the town reach as far as the runway
        foreach (var thing in Scene.ActiveObjects.Where(o => o.Position.X > West && o.Get<Model>() != null).ToList())
            thing.Destroy();

        var ground = site.Ground;
        // Three layers from the bottom up: the apron from x = 164 to 224, the slabs from 165 to
        // 195, and the asphalt from 167 to 193. Two metres of slabs stay visible on both sides of
        // the asphalt.
        ground.Paving(new(Middle + 14, 0, 30, 74), 0x77746b, slabWidth: 5);
        ground.Paving(new(Middle, 0, HalfWidth + 2, HalfLength), 0x6b6a66, slabWidth: 7);
        ground.PaintRectangle(new(Middle, 0, HalfWidth, HalfLength), Asphalt, 0.92f, edgeWidth: 0.8f, groundSoftness: 0);
        for (var i = 0; i < 46; i++)   // mended in many years, and blackened by tyres
        {
            ground.PaintRectangle(new(Middle + site.Between(-11, 11), site.Between(-HalfLength, HalfLength), site.Between(1, 4), site.Between(2, 9)),
                site.Pick(0x55534eu, 0x2f2e2du, 0x605b52u), 0.6f, edgeWidth: 0.4f, groundSoftness: 0);
            // The marks drift at most 1 m sideways over 14 to 34 m, so they run nearly along the
            // runway.
            var x = Middle + site.Between(-7, 7);
            var z = site.Between(-HalfLength, HalfLength);
            ground.TyreMarks(MapCurve.Through((x, z), (x + site.Between(-1, 1), z + site.Between(14, 34))), site.Between(0.5f, 1), 0x1d1c1b, 0.7f);
        }

        foreach (var side in Shapes.Sides.Both)   // weeds in the joints, and the way to the hangars
        {
            for (var i = 0; i < 30; i++)
                ground.Weeds(new(Middle + side * (HalfWidth + 2) + site.Between(-1, 1),
                    site.Between(-HalfLength, HalfLength), site.Between(1, 2), site.Between(2, 7)), Grass, 0.8f);

            // Here side mirrors north and south, while for the weeds it meant west and east. The
            // line leaves the middle of the runway at z = 8 or -8 and ends at x = 210, just before
            // the hangar at 216.
            ground.Line(MapCurve.Through((Middle, side * 8), (Middle + 8, side * 22), (Middle + 22, side * 36), (Middle + 30, side * 38)), 0.05f, 0xb98f34, 0.75f);
        }

        // A half depth of 4.5 gives dashes of 9 m, and the step of 16 leaves gaps of 7 m between
        // them.
        for (var z = 8 - HalfLength; z < HalfLength; z += 16)
            ground.Mark(new(Middle, z, 0.35f, 4.5f), White, 0.8f);

        foreach (var side in Shapes.Sides.Both)
        {
            ground.Mark(new(Middle + side * (HalfWidth - 1), 0, 0.18f, HalfLength), White, 0.6f);
            // Seven stripes, 3 m apart, at both ends. Each is 14 m long and ends 2 m before the
            // asphalt does, from 174 to 188.
            for (var x = -9f; x <= 9; x += 3)
                ground.Mark(new(Middle + x, side * (HalfLength - 9), 0.8f, 7), White, 0.8f);

            site.AddBuilding("Hangar", Middle + 36, side * 38, 270);
            site.Put("Van", Middle + 20, side * 21, side * 30);
        }

        site.AddBuilding("Watchtower", Middle + 34, 17, 270);
        site.Put("Clutter0", Middle + 23, -20);
        site.Put("Clutter1", Middle + 24, 27);
        // The x values are offsets from the middle of the runway, so 27 means 207. All four wrecks
        // and their stains stay on the apron.
        foreach (var (name, x, z, yaw) in new[] { ("StrikePlane", 27f, -66f, 215f), ("Courier", 27, 62, 300), ("Truck", 24, 8, 80), ("Helicopter", 25, -4, 130) })
        {
            ground.Stain(new(Middle + x, z, 9, 7), Soot, 0.7f);
            site.AddWreck(name, Middle + x, z, yaw);
        }

        if (areLightsOn)
            foreach (var side in Shapes.Sides.Both)
                for (var z = 10 - HalfLength; z < HalfLength; z += 18)
                {
                    // The lights stand 0.6 m outside the asphalt, still on the slabs. The pale
                    // pool is painted into the ground, apart from the glow object, so changing or
                    // removing the glow leaves the pool as it is.
                    ground.Stain(new(Middle + side * (HalfWidth + 0.6f), z, 2.2f, 2.2f), 0xffdca0, 0.4f);
                    new SceneObject(PowerCut.LightName) { Position = ground.PointAt(Middle + side * (HalfWidth + 0.6f), z, 0.4f) }.Add<Glow>(light => light.Size = 0.8f);
                }
    }

    /// <summary>
    /// Gives the full width, which callers halve. Both tables hold an exact 0 for their wide
    /// street, so the comparison is reliable.
    /// </summary>
    static float GetStreetWidth(float street) => street == 0 ? 11 : 8;

    static void Paint(Site site)
    {
        var ground = site.Ground;
        // Painted first, so that streets and plots cover what falls on them. Even turns give
        // weeds, odd ones stains.
        for (var i = 0; i < 420; i++)
        {
            var patch = new MapRectangle(site.Between(-170, 170), site.Between(-150, 150), site.Between(3, 9), site.Between(2, 6), site.Between(0, 180));
            if (i % 2 == 0)
                ground.Weeds(patch, Grass, 0.75f);
            else
                ground.Stain(patch, site.Pick(0x7d7462u, 0x35322eu, 0x6d5446u), 0.6f);
        }

        // In all these rectangles the half depth of 300 runs along the street; those from east to
        // west are turned by 90 degrees. The loops below can therefore treat both directions
        // alike.
        MapRectangle[] streets =
        [
            .. eastWest.Select(z => new MapRectangle(0, z, GetStreetWidth(z) / 2, 300, 90)),
            .. northSouth.Select(x => new MapRectangle(x, 0, GetStreetWidth(x) / 2, 300)),
        ];
        // All pavements are laid before any asphalt. In a single loop the pavement of a later
        // street would cut across the roadway of an earlier one at each crossing.
        foreach (var street in streets)
            ground.Paving(street with { HalfWidth = street.HalfWidth * 1.9f }, Pavement, slabWidth: 1.8f);

        foreach (var street in streets)
        {
            // Fractions -1 and 1 of the half depth are the two ends of the street. The result is a
            // flat vector whose Y is the z on the map.
            var from = street.GetPointAtFraction(0, -1);
            var to = street.GetPointAtFraction(0, 1);
            // A tenth wider than the road, so a dark rim shows along the kerb: 0.55 m on the main
            // street.
            ground.Mark(street with { HalfWidth = street.HalfWidth * 1.1f }, 0x323130, 0.9f);
            ground.Road(MapCurve.Through((from.X, from.Y), (to.X, to.Y)), street.HalfWidth * 2, Asphalt, marks: 0.8f);
            // Only the roadway is marked as taken, not the pavement beside it.
            site.MarkAsTaken(street);
        }

        // Needs all the roads to be finished, since it covers the lane marks where they cross.
        foreach (var x in northSouth)
            foreach (var z in eastWest)
                PaintCrossing(ground, new(x, z, GetStreetWidth(x) / 2, GetStreetWidth(z) / 2));

        // Drawn after the crossings, or their asphalt would hide the rails. The middle between the
        // two is -2.55, where AddWarDamage puts the tram.
        foreach (var rail in new[] { -3.3f, -1.8f })
            ground.Mark(new(0, rail, 300, 0.04f), 0x8a8780, 0.8f);
    }

    /// <summary>Bare asphalt, and white stripes on all four sides.</summary>
    static void PaintCrossing(Ground ground, MapRectangle middle)
    {
        ground.PaintRectangle(middle, Asphalt, 1, edgeWidth: 1.5f, groundSoftness: 0);
        ground.Road(MapCurve.Through((middle.X - 8, middle.Z), (middle.X + 8, middle.Z)), middle.HalfDepth * 1.8f, Asphalt, marks: 0);
        // The second rectangle covers the same ground, but with its sides swapped and turned by 90
        // degrees, so one loop serves all four sides. A half width of 4 gives five stripes, from
        // -3 to 3; 5.5 gives seven. They lie from 1.6 to 4 m outside the crossing.
        foreach (var crossing in new[] { middle, new(middle.X, middle.Z, middle.HalfDepth, middle.HalfWidth, 90) })
            foreach (var side in Shapes.Sides.Both)
                for (var x = 1 - crossing.HalfWidth; x < crossing.HalfWidth - 0.5f; x += 1.5f)
                    ground.Mark(crossing.GetRelativeRectangle(x, side * (crossing.HalfDepth + 2.8f), 0.25f, 1.2f), White, 0.55f);
    }

    /// <summary>Fills a plot, whose front looks towards its street.</summary>
    static void FillPlot(Site site, MapRectangle plot, char kind)
    {
        switch (kind)
        {
            case 'R' or 'F':
                site.Ground.Stain(plot with { HalfWidth = 13, HalfDepth = 11 }, site.Pick(0x8a8274u, 0x75594au), 0.8f);
                // A burning ruin is always Ruin2, because the fire below sits at a fixed offset
                // from the building and would not suit a model picked at random.
                var ruin = site.AddBuilding(kind == 'F' ? "Ruin2" : site.Pick("Ruin0", "Ruin1", "Ruin2"), plot.X, plot.Z, plot.Yaw, shade: 0.6f);
                if (kind == 'F')
                    ruin.Child("Fire", new(4, 3.4f, 2)).Add<Fire>(fire =>
                    {
                        fire.Size = 1.1f;
                        fire.Smoke = 0.5f;
                        fire.PrewarmSeconds = 9;
                    });

                break;
            case 'B' or 'T':
                // The picked number completes the model's name, as in CityBlock0 or Tenement1, so
                // both variants of each must exist.
                site.AddBuilding((kind == 'B' ? "CityBlock" : "Tenement") + site.Pick(0, 1), plot.X, plot.Z, plot.Yaw, shade: 0.6f);
                break;
            case 'P':
                AddPark(site, plot);
                break;
            case 'M':
                site.Ground.Paving(plot.GetRelativeRectangle(-1, -1, 9, 9), 0x776e60, slabWidth: 3);
                site.AddBuilding("Monument", plot.X, plot.Z - 1, 0, shade: 0.3f);
                site.MarkAsTaken(plot);
                break;
            case 'C':
                AddCarPark(site, plot);
                break;
            // Takes X, but also any letter that has no case above: a slip in the map gives rubble,
            // not an error.
            default:
                site.Ground.Stain(plot with { HalfWidth = 12, HalfDepth = 10 }, 0x8a7a68, 0.9f);
                site.Ground.Crater(new(plot.X, 0, plot.Z), 9, site.Between(0, 360));
                // The inner radius keeps the heaps in a ring from 4 to 7 m around the middle of
                // the crater.
                site.Scatter(["GreyRubble"], 3, new(plot.X, plot.Z), 7, room: 1.5f, smallest: 0.9f, largest: 1.5f, shadeColour: Soot, shadeWidth: 3, innerRadius: 4);
                break;
        }
    }

    /// <summary>Behind the houses that still stand people grow what they eat: lawns, beds, and a path to the door.</summary>
    static void AddYards(Site site)
    {
        // Builds the same rectangles as Build does. Size and yaw must be changed in both places,
        // or the yards no longer lie behind their houses.
        for (var row = 0; row < rows.Length; row++)
            for (var column = 0; column < columns.Length; column++)
                if (plots[row][column] is 'B' or 'T')
                    AddYard(site, new(columns[column], rows[row], 9, 8, row % 2 == 0 ? 0 : 180));
    }

    /// <summary>
    /// The front looks along positive local z, so negative values lie behind the house. The lawn
    /// reaches 9.6 + 2.8 = 12.4 m back; as rows back to back are 24 m apart, two lawns meet and
    /// overlap slightly.
    /// </summary>
    static void AddYard(Site site, MapRectangle plot)
    {
        var ground = site.Ground;
        ground.PaintRectangle(plot.GetRelativeRectangle(0, -9.6f, 8.5f, 2.8f), 0x525539, 0.8f, edgeWidth: 1.5f, groundSoftness: 1);
        ground.Paving(plot.GetRelativeRectangle(0, -9.2f, 0.7f, 3.2f), 0x7d7565, slabWidth: 1.4f);
        foreach (var side in Shapes.Sides.Both)
        {
            // The beds span 2.2 to 7.8 m from the middle line, which leaves the path of 0.7 m on
            // either side free.
            var bed = plot.GetRelativeRectangle(side * 5, -9.8f, 2.8f, 1.8f);
            ground.PaintRectangle(bed, 0x4a3d2c, 0.8f, edgeWidth: 0.6f);
            ground.Field(bed, site.Pick(0x66733fu, 0x5b673bu, 0x7c7752u), rowSpacing: 1);
        }
    }

    static void AddPark(Site site, MapRectangle plot)
    {
        site.Ground.PaintRectangle(plot, Grass, 0.9f, edgeWidth: 1, groundSoftness: 1);
        // The whole plot with one half size cut to 0.9 becomes a path 1.8 m wide; the next line
        // makes the other arm of the cross.
        site.Ground.Paving(plot with { HalfDepth = 0.9f }, 0x70685a);
        site.Ground.Paving(plot with { HalfWidth = 0.9f }, 0x70685a);
        // Positions are fractions of the half sizes: 0.55 is about 5 m across and 4.4 m along,
        // well clear of both paths.
        foreach (var (x, z, tree) in new[] { (-0.55f, -0.55f, "Tree2"), (0.55f, 0.55f, "Tree0"), (0.55f, -0.55f, "DeadTree"), (-0.5f, 0.6f, "GreenBush") })
            site.Plant(tree, plot.GetPointAtFraction(x, z).X, plot.GetPointAtFraction(x, z).Y, site.Between(0.9f, 1.2f), Soot, shadeWidth: 2);

        site.MarkAsTaken(plot);
    }

    static void AddCarPark(Site site, MapRectangle plot)
    {
        site.Ground.PaintRectangle(plot, Asphalt, 0.95f, edgeWidth: 0.6f, groundSoftness: 0);
        foreach (var side in Shapes.Sides.Both)
            for (var x = -7.5f; x <= 7.5f; x += 3)
                site.Ground.Mark(plot.GetRelativeRectangle(x, side * 5, 0.04f, 2.3f), White, 0.7f);

        // The rectangles only turn local positions into places on the map; their size of 1 is not
        // used. Each offset is the middle of a bay. The cars ignore the plot's yaw, which is fine
        // as long as it is 0 or 180.
        foreach (var bay in new[] { plot.GetRelativeRectangle(-6, -5, 1, 1), plot.GetRelativeRectangle(3, -5, 1, 1), plot.GetRelativeRectangle(6, 5, 1, 1) })
            site.Put(site.Pick(cars), bay.X, bay.Z, site.Between(-5, 5));

        site.MarkAsTaken(plot);
    }

    /// <summary>Places lamps along the main street and two of its parallels.</summary>
    static void AddLamps(Site site, bool areOn)
    {
        foreach (var (i, x) in new float[] { -128, -100, -66, -36, -14, 22, 46, 76, 104, 132 }.Index())
            AddLamp(site, x, 0, i % 2 == 0 ? 1 : -1, areOn);

        // Lamps alternate between the two sides of the street. All positions, here and above, are
        // at least 10 m from the middle of a street that crosses.
        foreach (var z in new float[] { -60, 60 })
            foreach (var (i, x) in new float[] { -78, -44, -10, 28, 64, 100 }.Index())
                AddLamp(site, x, z, i % 2 == 0 ? 1 : -1, areOn);
    }

    /// <summary>
    /// Stands 1.4 m behind the kerb and looks back at the street: for side 1 on the main street at
    /// z = 6.9, turned by 180.
    /// </summary>
    static void AddLamp(Site site, float x, float street, int side, bool isOn) =>
        site.AddLamp(x, street + side * (GetStreetWidth(street) / 2 + 1.4f), side > 0 ? 180 : 0, isOn);

    /// <summary>What the night of the war has left. Wrecks stand at the kerb, so that the streets stay open.</summary>
    static void AddWarDamage(Site site)
    {
        for (var i = 0; i < 60; i++)
            site.Ground.Crater(new(site.Between(-140, 140), 0, site.Between(-120, 120)), site.Between(2.5f, 6), site.Between(0, 360), 0.9f);

        site.AddBuilding("Tram", 33, -2.55f, 90, shade: 0.3f);
        site.AddWreck("RedCar", -34, -5.8f, 100);
        site.AddWreck("Van", 4.5f, 20, 12);
        // The main street gets only the wrecks placed by hand. In the others x moves on by a new
        // random step each time, and a spot within 9 m of a crossing street's middle is skipped,
        // not moved.
        foreach (var street in eastWest.Where(z => z != 0))
            for (var x = site.Between(-150, -130); x < 150; x += site.Between(28, 60))
                if (northSouth.All(crossing => MathF.Abs(crossing - x) > 9))
                    site.AddWreck(site.Pick(cars), x, street + site.Pick(-4.2f, 4.2f), 90 + site.Between(-25, 25));

        site.Scatter(["GreyRubble"], 200, default, 170, room: 1.5f, smallest: 0.5f, largest: 1.1f, shadeColour: Soot, shadeWidth: 3);
        site.Scatter(["DeadTree", "DryBush", "GreenBush"], 420, default, 170, room: 1.2f, smallest: 0.8f, largest: 1.3f, shadeColour: Soot, shadeWidth: 1.2f);
    }

    /// <summary>What people left when they ran: cars at the kerb, market stalls along the main street, crates and drums in the yards.</summary>
    static void AddBelongings(Site site)
    {
        // The 13 m keep parked cars off the stripes, which end at most 5.5 + 4 = 9.5 m from the
        // middle of a crossing. Cars stand 0.9 m outside the kerb, facing either way.
        foreach (var street in eastWest)
            for (var x = site.Between(-145, -130); x < 145; x += site.Between(9, 26))
                if (northSouth.All(crossing => MathF.Abs(crossing - x) > 13))
                    site.Put(site.Pick(cars), x, street + site.Pick(-1, 1) * (GetStreetWidth(street) / 2 + 0.9f), 90 + site.Pick(0, 180) + site.Between(-7, 7));

        // Each pair starts a row of three stalls: from 30 they stand at 30, 33.6 and 37.2. At 9.2
        // m they are on the pavement, behind the parked cars at 6.4 m, and face the street.
        foreach (var (from, side) in new[] { (-52, -1), (-46, 1), (30, 1), (30, -1), (67, -1), (54, 1), (104, 1), (110, -1) })
            for (var stall = 0; stall < 3; stall++)
                site.Put(site.Pick("RedStall", "BlueStall", "YellowStall"), from + stall * 3.6f, side * 9.2f, side > 0 ? 180 : 0);

        site.Scatter(["Clutter0", "Clutter1"], 150, default, 160, room: 2, smallest: 0.8f, largest: 1.2f, shadeColour: Soot, shadeWidth: 2);
    }
}
