namespace Kestrova.World.Shapes;

/// <summary>A white ball of triangles on a concrete base.</summary>
static class RadarDome
{
    const int Sides = 14;
    const int Rings = 5;

    public static MeshData Build()
    {
        var dome = new MeshBuilder();
        dome.SetMaterial(0x8a9094, Surface.Concrete, heat: 0.5f).Box(0, 0, 0, 10, 4, 10);
        dome.SetMaterial(0xe9edf0, heat: 0.42f);
        for (var ring = 0; ring < Rings; ring++)
            for (var i = 0; i < Sides; i++)
                dome.AddFaceAwayFrom(new(0, 6, 0), GetPoint(ring, i), GetPoint(ring, i + 1), GetPoint(ring + 1, i))
                    .AddFaceAwayFrom(new(0, 6, 0), GetPoint(ring, i + 1), GetPoint(ring + 1, i + 1), GetPoint(ring + 1, i));

        return dome.Bake(new(SkyRayCount: 24, Reach: 4));
    }

    static Vector3 GetPoint(int ring, int i)
    {
        var rise = -0.35f + ring * 1.92f / Rings;
        var turn = (i + (ring & 1) * 0.5f) * MathF.Tau / Sides;
        return new Vector3(0, 6, 0) + 4.6f * new Vector3(
            MathF.Cos(turn) * MathF.Cos(rise), MathF.Sin(rise), MathF.Sin(turn) * MathF.Cos(rise));
    }
}
