namespace Kestrova.World.Shapes;

/// <summary>A driver's cab: lower half, narrower upper half, windscreen and side windows.</summary>
static class Cab
{
    public static void Add(MeshBuilder mesh, uint colour, float z, float width, float y, float height, float depth)
    {
        mesh.SetMaterial(colour, heat: 0.36f)
            .Box(0, y, z, width, height * 0.5f, depth)
            .Box(0, y + height * 0.5f, z - depth * 0.04f, width, height * 0.5f, depth * 0.92f,
                topWidthFactor: 0.88f, topDepthFactor: 0.74f, shiftZ: -depth * 0.05f);

        var bottom = y + height * 0.53f;
        var top = y + height * 0.94f;
        mesh.SetMaterial(0x1f2a30, Surface.Glass).AddFaceAwayFrom(awayFrom: new(0, y + height * 0.6f, z - 1),
            new(-width * 0.42f, bottom, z + depth * 0.425f), new(width * 0.42f, bottom, z + depth * 0.425f),
            new(width * 0.37f, top, z + depth * 0.29f), new(-width * 0.37f, top, z + depth * 0.29f));

        bottom = y + height * 0.54f;
        top = y + height * 0.92f;
        foreach (var side in Sides.Both)
            mesh.AddFaceAwayFrom(awayFrom: new(0, y + height * 0.6f, z),
                new(side * width * 0.505f, bottom, z + depth * 0.3f), new(side * width * 0.505f, bottom, z - depth * 0.3f),
                new(side * width * 0.455f, top, z - depth * 0.26f), new(side * width * 0.455f, top, z + depth * 0.2f));
    }
}
