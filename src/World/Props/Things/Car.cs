namespace Kestrova.World.Shapes;

static class Car
{
    public static MeshData Saloon(uint colour) => Build(colour, van: false);
    public static MeshData Van(uint colour) => Build(colour, van: true);

    /// <summary>A van with a green cross on its roof.</summary>
    public static MeshData Ambulance() => Build(0xe6e4dc, van: true, car =>
    {
        car.SetMaterial(0x2f8f5b, Surface.Plain, heat: 0.34f).Box(0, 1.93f, -0.5f, 0.36f, 0.05f, 1.3f).Box(0, 1.93f, -0.5f, 1.3f, 0.05f, 0.36f);
        foreach (var side in Sides.Both)
            car.Box(side * 0.84f, 0.95f, -0.3f, 0.04f, 0.2f, 3.2f);

        car.SetMaterial(0x3f6fd0, Surface.Plain, heat: 0.4f).Box(0, 1.93f, 0.75f, 1.1f, 0.16f, 0.24f);
    });

    public static MeshData UnderSnow(uint colour, bool van = false) => Build(colour, van, car => car.CoverWithSnow());

    static MeshData Build(uint colour, bool van, Action<MeshBuilder>? more = null)
    {
        var car = new MeshBuilder();
        car.SetMaterial(0x1c1c1d, Surface.Plain, heat: 0.4f);
        foreach (var z in new[] { 1.35f, -1.35f })
            foreach (var side in Sides.Both)
                car.Cylinder(new(side * 0.62f, 0.33f, z), new(side * 0.86f, 0.33f, z), 0.33f, 0.33f, sides: 8);

        car.SetMaterial(colour, heat: 0.33f).Box(0, 0.35f, 0, 1.72f, 0.55f, 4.3f, topWidthFactor: 0.96f, topDepthFactor: 0.98f);
        if (van)
            car.Box(0, 0.88f, -0.35f, 1.66f, 1.05f, 3.5f, topWidthFactor: 0.9f, topDepthFactor: 0.9f);
        else
            car.Box(0, 0.88f, -0.2f, 1.56f, 0.56f, 2.4f, topWidthFactor: 0.84f, topDepthFactor: 0.66f, shiftZ: -0.05f);

        AddWindows(car, van);
        car.SetMaterial(0xe8e4d2, Surface.Plain).Box(-0.6f, 0.62f, 2.12f, 0.3f, 0.14f, 0.06f).Box(0.6f, 0.62f, 2.12f, 0.3f, 0.14f, 0.06f);
        more?.Invoke(car);
        return car.Bake(new(SkyRayCount: 24, Reach: 1.5f));
    }

    static void AddWindows(MeshBuilder car, bool van)
    {
        var (bottom, top, wide, narrow) = van ? (1.35f, 1.8f, 0.82f, 0.785f) : (0.96f, 1.3f, 0.8f, 0.72f);
        car.SetMaterial(0x161d22, Surface.Glass);
        foreach (var side in Sides.Both)
            car.AddFaceAwayFrom(new(0, 1, 0),
                new(side * wide, bottom, 0.75f), new(side * wide, bottom, -1.1f),
                new(side * narrow, top, -0.85f), new(side * narrow, top, 0.45f));

        // the windscreen
        var (bottomZ, topZ, topY) = van ? (1.43f, 1.26f, 1.85f) : (1.03f, 0.62f, 1.4f);
        car.AddFaceAwayFrom(new(0, 1, -1),
            new(-0.72f, 0.92f, bottomZ), new(0.72f, 0.92f, bottomZ), new(0.63f, topY, topZ), new(-0.63f, topY, topZ));
    }
}
