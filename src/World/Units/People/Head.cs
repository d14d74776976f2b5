namespace Kestrova.World.Shapes;

static class Head
{
    public static void Add(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(outfit.Skin, Surface.Plain, heat: 0.95f * outfit.Warmth)
        .Column(sides: 8, squareness: 0.15f,
        [
            new(1.49f, 0.054f, 0.056f, Z: -0.01f),
            new(1.57f, 0.053f, 0.06f, IsDetail: true),
            new(1.585f, 0.054f, 0.08f, Z: 0.02f, IsDetail: true),
            new(1.64f, 0.078f, 0.098f, Z: 0.01f, IsDetail: true),
            new(1.73f, 0.086f, 0.104f),
            new(1.79f, 0.06f, 0.075f, Z: -0.005f, IsDetail: true),
        ], hasTop: true)
        .AddDetails(face => AddFace(face, outfit));

    static void AddFace(MeshBuilder mesh, Outfit outfit)
    {
        void Paint(float brightness) => mesh.SetMaterial(Tint.WithBrightness(outfit.Skin, brightness), Surface.Plain, heat: 0.92f * outfit.Warmth);

        mesh.MirroredBoxes(0.087f, 1.64f, -0.004f, 0.022f, 0.06f, 0.036f, topDepthFactor: 1.2f, hasBottom: true);   // ears
        mesh.Box(0, 1.628f, 0.114f, 0.034f, 0.06f, 0.036f, topWidthFactor: 0.5f, topDepthFactor: 0.3f, shiftZ: -0.008f, hasBottom: true);
        Paint(0.35f);   // eyes and the shade over them
        mesh.MirroredBoxes(0.036f, 1.668f, 0.091f, 0.032f, 0.02f, 0.024f);
        Paint(0.62f);
        mesh.Box(0, 1.604f, 0.098f, 0.046f, 0.01f, 0.016f);
    }
}
