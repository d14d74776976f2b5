namespace Kestrova.World.Shapes;

static class Hair
{
    public static void Short(MeshBuilder mesh, Outfit outfit) => Add(mesh, 0x2c211a, length: 0);
    public static void Long(MeshBuilder mesh, Outfit outfit) => Add(mesh, 0x5a3a22, length: 0.16f);
    public static void Grey(MeshBuilder mesh, Outfit outfit) => Add(mesh, 0x8c8880, length: 0.02f);

    static void Add(MeshBuilder mesh, uint colour, float length) => mesh
        .SetMaterial(colour, Surface.Fabric, heat: 0.85f)
        .Column(sides: 8, squareness: 0.1f,
        [
            new(1.63f - length, 0.086f, 0.06f, Z: -0.055f),
            new(1.715f, 0.096f, 0.112f, Z: -0.016f),
            new(1.77f, 0.092f, 0.11f, Z: -0.012f),
            new(1.818f, 0.05f, 0.064f, Z: -0.012f),
        ], hasTop: true);

    /// <summary>The little hair that the infected have left.</summary>
    public static void Torn(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(0x2a2620, Surface.Fabric, heat: 0.85f)
        .Column(sides: 6, squareness: 0,
        [
            new(1.64f, 0.07f, 0.05f, 0.016f, -0.066f),
            new(1.75f, 0.09f, 0.085f, 0.012f, -0.034f),
            new(1.81f, 0.045f, 0.05f, 0.012f, -0.03f),
        ], hasTop: true);
}
