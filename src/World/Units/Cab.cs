namespace Kestrova.World.Shapes;

/// A driver's cab: lower half, narrower upper half, windscreen and side windows.
static class Cab
{
    public static void Add(MeshBuilder on, uint colour, float z, float width, float y, float height, float depth)
    {
        on.Paint(colour, heat: .36f)
            .Box(0, y, z, width, height * .5f, depth)
            .Box(0, y + height * .5f, z - depth * .04f, width, height * .5f, depth * .92f,
                topWidth: .88f, topDepth: .74f, shiftZ: -depth * .05f);

        var (bottom, top) = (y + height * .53f, y + height * .94f);
        on.Paint(0x1f2a30, Surface.Glass).Face(new(0, y + height * .6f, z - 1),
            new(-width * .42f, bottom, z + depth * .425f), new(width * .42f, bottom, z + depth * .425f),
            new(width * .37f, top, z + depth * .29f), new(-width * .37f, top, z + depth * .29f));

        (bottom, top) = (y + height * .54f, y + height * .92f);
        foreach (var side in Sides.Both)
            on.Face(new(0, y + height * .6f, z),
                new(side * width * .505f, bottom, z + depth * .3f), new(side * width * .505f, bottom, z - depth * .3f),
                new(side * width * .455f, top, z - depth * .26f), new(side * width * .455f, top, z + depth * .2f));
    }
}
