namespace Kestrova.World.Shapes;

/// <summary>A patrol boat with a gun on the bow.</summary>
static class Gunboat
{
    const uint Colour = 0x6c7680;

    /// <summary>From bow to stern: place and half width.</summary>
    static readonly (float Z, float HalfWidth)[] frames = [(7, 0.05f), (5, 1.2f), (2, 1.9f), (-3, 2.0f), (-6.5f, 1.8f)];

    /// <summary>Where the gun turns.</summary>
    public static readonly Vector3 Mount = new(0, 1.45f, 3.6f);

    public static MeshData Gun() => new MeshBuilder()
        .SetMaterial(0x24241f, Surface.Plain, heat: 0.5f)
        .Cylinder(new(0, 0, 0), new(0, 0.55f, 0), 0.3f, 0.2f, sides: 7)
        .Box(0, 0.5f, 0.15f, 0.25f, 0.25f, 0.9f)
        .Cylinder(new(0, 0.63f, 0.4f), new(0, 0.63f, 2), 0.05f, 0.04f, sides: 5)
        .Bake(new(SkyRayCount: 20, Reach: 1, OnGround: false));

    public static MeshData Boat()
    {
        var boat = CreateHull(frames, Colour);
        AddBridge(boat);

        boat.SetMaterial(0x2b2a27, Surface.Corrugated, heat: 0.95f)
            .Box(0, 1.1f, -4.8f, 1.9f, 0.5f, 1.8f, topWidthFactor: 0.95f, topDepthFactor: 0.95f);
        return boat.Bake(new(SkyRayCount: 30, Reach: 2, OnGround: false));
    }

    /// <summary>A boat's hull from bow to stern, also for other boats.</summary>
    public static MeshBuilder CreateHull((float Z, float HalfWidth)[] frames, uint colour)
    {
        var boat = new MeshBuilder();
        for (var i = 0; i + 1 < frames.Length; i++)
            foreach (var side in Sides.Both)
                AddHullSection(boat, frames[i], frames[i + 1], side, colour);

        var (z, width) = frames[^1];
        return boat.SetMaterial(colour, heat: 0.36f).AddFaceAwayFrom(awayFrom: new(0, 1, 0),
            new(-width, 1.03f, z), new(width, 1.03f, z), new(width * 0.72f, -0.2f, z), new(-width * 0.72f, -0.2f, z));
    }

    /// <summary>Side, deck and the red below the water line.</summary>
    static void AddHullSection(MeshBuilder boat, (float Z, float HalfWidth) front, (float Z, float HalfWidth) rear, int side, uint colour)
    {
        Vector3 Point((float Z, float HalfWidth) frame, float share, float y) => new(side * frame.HalfWidth * share, y, frame.Z);
        float Rail(float z) => 1.35f + z * 0.05f;
        float Deck(float z) => 1.22f + z * 0.05f;

        boat.SetMaterial(colour, heat: 0.36f).AddFaceAwayFrom(awayFrom: new(0, 0.8f, -1),
            Point(front, 1, Rail(front.Z)), Point(rear, 1, Rail(rear.Z)), Point(rear, 0.72f, -0.2f), Point(front, 0.72f, -0.2f));
        boat.SetMaterial(0x8f8a7c, Surface.Wood, heat: 0.33f).AddFaceAwayFrom(awayFrom: Vector3.Zero,
            new(0, Deck(front.Z), front.Z), Point(front, 0.96f, Deck(front.Z) + 0.02f),
            Point(rear, 0.96f, Deck(rear.Z) + 0.02f), new(0, Deck(rear.Z), rear.Z));
        boat.SetMaterial(0x8a2c22).AddFaceAwayFrom(awayFrom: new(0, 0.3f, -1),
            Point(front, 0.8f, 0.25f) + new Vector3(0, 0, 0.01f), Point(rear, 0.8f, 0.25f),
            Point(rear, 0.7f, -0.2f), Point(front, 0.7f, -0.2f));
    }

    static void AddBridge(MeshBuilder boat) => boat
        .SetMaterial(0xc9cdd0, heat: 0.38f)
        .Box(0, 1.2f, 0.2f, 2.3f, 1.4f, 3.4f, topWidthFactor: 0.92f, topDepthFactor: 0.85f, shiftZ: -0.1f)
        .Box(0, 2.55f, -0.3f, 1.9f, 0.12f, 2.6f)
        .SetMaterial(0x22343c, Surface.Glass)
        .Box(0, 2.0f, 0.15f, 2.24f, 0.42f, 3.3f, topWidthFactor: 0.97f, topDepthFactor: 0.95f, shiftZ: -0.04f)
        .SetMaterial(0x303334, Surface.Plain, heat: 0.35f)
        .Cylinder(new(0, 2.6f, -0.8f), new(0, 5, -0.9f), 0.05f, 0.03f, sides: 4).Box(0, 3.6f, -0.8f, 1.1f, 0.12f, 0.2f);
}
