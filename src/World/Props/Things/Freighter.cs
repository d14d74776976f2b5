namespace Kestrova.World.Shapes;

/// <summary>A container ship, 62 metres long; the water line is at Y = 0.</summary>
static class Freighter
{
    readonly record struct Frame(float Z, float HalfWidth, float Rail);

    static readonly Frame[] frames =
    [
        new(31, 0.1f, 5.6f), new(28, 2.6f, 5.1f), new(23, 4.9f, 4.5f), new(15, 5.7f, 4.0f), new(-24, 5.7f, 4.0f),
        new(-29, 5.1f, 4.2f), new(-31, 4.2f, 4.3f),
    ];

    static readonly uint[] containers = [0x2f5f86, 0x9c3d2a, 0x4f7a58, 0xb9803a, 0x9a9e9c, 0x5b3f5e];
    const uint Blue = 0x3d4d5c;
    const uint White = 0xdcdbd3;

    public static MeshData Build()
    {
        var ship = new MeshBuilder();
        for (var i = 0; i + 1 < frames.Length; i++)
            foreach (var side in Sides.Both)
                AddHullSection(ship, frames[i], frames[i + 1], side);

        ship.SetMaterial(Blue, Surface.Rust, heat: 0.36f).AddFaceAwayFrom(awayFrom: new(0, 2, 0),
            new(-4.2f, 4.3f, -31), new(4.2f, 4.3f, -31), new(3.6f, -0.6f, -31), new(-3.6f, -0.6f, -31));
        AddCargo(ship);
        AddBridge(ship);
        return ship.Bake(new(SkyRayCount: 24, Reach: 4));
    }

    /// <summary>Side, red bottom, deck and rail between two frames.</summary>
    static void AddHullSection(MeshBuilder ship, Frame front, Frame rear, int side)
    {
        // The bow leans forwards.
        Vector3 Point(Frame frame, float share, float y) =>
            new(side * frame.HalfWidth * share, y, frame.Z - (frame.Z > 25 ? (1 - share) * 6 : 0));

        ship.SetMaterial(Blue, Surface.Rust, heat: 0.36f).AddFaceAwayFrom(new(0, 1.6f, front.Z - 8),
            Point(front, 1, front.Rail), Point(rear, 1, rear.Rail), Point(rear, 0.94f, 1.1f), Point(front, 0.94f, 1.1f));
        ship.SetMaterial(0x7a3328, Surface.Rust).AddFaceAwayFrom(new(0, 0.6f, front.Z - 8),
            Point(front, 0.94f, 1.1f), Point(rear, 0.94f, 1.1f), Point(rear, 0.85f, -0.6f), Point(front, 0.85f, -0.6f));
        ship.SetMaterial(0x7d5a48, Surface.Rust, heat: 0.4f).AddFaceAwayFrom(Vector3.Zero,
            new(0, front.Rail - 0.7f, front.Z), new(side * front.HalfWidth, front.Rail - 0.7f, front.Z),
            new(side * rear.HalfWidth, rear.Rail - 0.7f, rear.Z), new(0, rear.Rail - 0.7f, rear.Z));
        ship.SetMaterial(0xc9c6ba, Surface.Plain, heat: 0.38f).AddFaceAwayFrom(new(0, front.Rail - 0.5f, -99),
            Point(front, 1, front.Rail), Point(rear, 1, rear.Rail),
            Point(rear, 0.96f, rear.Rail), Point(front, 0.96f, front.Rail));
    }

    static void AddCargo(MeshBuilder ship)
    {
        var random = new Random(9);
        for (var hatch = 0; hatch < 5; hatch++)
        {
            var z = 18 - hatch * 7.2f;
            ship.SetMaterial(0x5c6468, Surface.Plain, heat: 0.38f).Box(0, 3.3f, z, 9.6f, 0.8f, 6.6f);
            for (var i = 0; i < 4; i++)
                for (var level = 0; level < (hatch == 4 ? 1 : random.Next(0, 3)); level++)   // drawn anew for each level, so high stacks are rare
                    ship.SetMaterial(containers[random.Next(6)], Surface.Corrugated, heat: 0.42f)
                        .Box(-3.75f + i * 2.5f, 4.1f + level * 2.6f, z, 2.42f, 2.58f, 6.06f);
        }
    }

    static void AddBridge(MeshBuilder ship)
    {
        ship.SetMaterial(White, heat: 0.45f)
            .Box(0, 3.3f, -23.5f, 10.4f, 3, 8.5f).Box(0, 6.3f, -23.5f, 9.4f, 2.6f, 7).Box(0, 8.9f, -23, 8.6f, 2.6f, 5.4f);
        ship.SetMaterial(0x1c2a32, Surface.Glass, heat: 0.35f)
            .Box(0, 10, -20.35f, 8.2f, 1, 0.12f).Box(0, 7.2f, -19.98f, 8, 0.7f, 0.08f);
        ship.SetMaterial(White, heat: 0.4f).Box(0, 11.5f, -23, 11.6f, 0.25f, 4.2f);
        ship.SetMaterial(0xa23a2a, heat: 0.9f).Cylinder(new(0, 8, -28.6f), new(0, 13, -28.8f), 1.3f, 1.1f, sides: 10);
        ship.SetMaterial(0x1d1d1f, Surface.Plain, heat: 1)
            .Cylinder(new(0, 13, -28.8f), new(0, 13.6f, -28.8f), 1.12f, 1.1f, sides: 10);
        ship.SetMaterial(0xb9b6a8, Surface.Plain)
            .Cylinder(new(0, 11.7f, -23), new(0, 17, -23.3f), 0.14f, 0.08f, sides: 5).Box(0, 14.6f, -23, 3, 0.15f, 0.3f)
            .Cylinder(new(0, 4.6f, 25), new(0, 11, 25), 0.2f, 0.12f, sides: 5);
        ship.SetMaterial(0xd8702c, Surface.Plain, heat: 0.35f);
        foreach (var side in Sides.Both)
            ship.Box(side * 4.6f, 6.5f, -26, 1, 0.9f, 2.8f, topWidthFactor: 0.7f, topDepthFactor: 0.8f);
    }
}
