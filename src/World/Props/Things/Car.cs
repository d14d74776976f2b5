namespace Kestrova.World.Shapes;

static class Car
{
    public static MeshParts Saloon(uint colour) => Build(colour, van: false);
    public static MeshParts Van(uint colour) => Build(colour, van: true);

    /// A van with a green cross on its roof.
    public static MeshParts Ambulance() => Build(0xe6e4dc, van: true, on =>
    {
        on.Paint(0x2f8f5b, Surface.Plain, heat: .34f).Box(0, 1.93f, -.5f, .36f, .05f, 1.3f).Box(0, 1.93f, -.5f, 1.3f, .05f, .36f);
        foreach (var side in Sides.Both)
            on.Box(side * .84f, .95f, -.3f, .04f, .2f, 3.2f);
        on.Paint(0x3f6fd0, Surface.Plain, heat: .4f).Box(0, 1.93f, .75f, 1.1f, .16f, .24f);
    });

    public static MeshParts UnderSnow(uint colour, bool van = false) => Build(colour, van, on => on.SnowOver());

    static MeshParts Build(uint colour, bool van, Action<MeshBuilder>? more = null)
    {
        var car = new MeshBuilder();
        car.Paint(0x1c1c1d, Surface.Plain, heat: .4f);
        foreach (var z in new[] { 1.35f, -1.35f })
            foreach (var side in Sides.Both)
                car.Cylinder(new(side * .62f, .33f, z), new(side * .86f, .33f, z), .33f, .33f, sides: 8);
        car.Paint(colour, heat: .33f).Box(0, .35f, 0, 1.72f, .55f, 4.3f, topWidth: .96f, topDepth: .98f);
        if (van)
            car.Box(0, .88f, -.35f, 1.66f, 1.05f, 3.5f, topWidth: .9f, topDepth: .9f);
        else
            car.Box(0, .88f, -.2f, 1.56f, .56f, 2.4f, topWidth: .84f, topDepth: .66f, shiftZ: -.05f);
        Windows(car, van);
        car.Paint(0xe8e4d2, Surface.Plain).Box(-.6f, .62f, 2.12f, .3f, .14f, .06f).Box(.6f, .62f, 2.12f, .3f, .14f, .06f);
        more?.Invoke(car);
        return car.Bake(new(24, 1.5f));
    }

    static void Windows(MeshBuilder car, bool van)
    {
        var (bottom, top, wide, narrow) = van ? (1.35f, 1.8f, .82f, .785f) : (.96f, 1.3f, .8f, .72f);
        car.Paint(0x161d22, Surface.Glass);
        foreach (var side in Sides.Both)
            car.Face(new(0, 1, 0),
                new(side * wide, bottom, .75f), new(side * wide, bottom, -1.1f),
                new(side * narrow, top, -.85f), new(side * narrow, top, .45f));

        var (foot, head, height) = van ? (1.43f, 1.26f, 1.85f) : (1.03f, .62f, 1.4f);
        car.Face(new(0, 1, -1),
            new(-.72f, .92f, foot), new(.72f, .92f, foot), new(.63f, height, head), new(-.63f, height, head));
    }
}
