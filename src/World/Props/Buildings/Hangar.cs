namespace Kestrova.World.Shapes;

/// <summary>A round hall of corrugated iron with one wide door.</summary>
static class Hangar
{
    const float HalfWidth = 11;
    const float Height = 8.2f;
    const float Depth = 26;
    const int Ribs = 10;
    const int Bays = 4;

    public static MeshData Build()
    {
        var hangar = new MeshBuilder();
        hangar.SetMaterial(0x8e9698, Surface.Corrugated, heat: 0.44f);
        for (var i = 0; i < Ribs; i++)
            for (var bay = 0; bay < Bays; bay++)
            {
                var from = -Depth / 2 + bay * Depth / Bays;
                var to = -Depth / 2 + bay * Depth / Bays + Depth / Bays;
                hangar.AddFaceAwayFrom(awayFrom: Vector3.Zero, GetArchPoint(i, from), GetArchPoint(i + 1, from), GetArchPoint(i + 1, to), GetArchPoint(i, to));
            }

        hangar.SetMaterial(0x7b8486, Surface.Corrugated, heat: 0.42f);
        foreach (var side in Sides.Both)
            hangar.AddFaceAwayFrom(awayFrom: new(0, 2, 0), Enumerable.Range(0, Ribs + 1).Select(i => GetArchPoint(i, side * Depth / 2)).ToArray());

        hangar.SetMaterial(0x3c4448, Surface.Corrugated, heat: 0.38f).Box(0, 0, Depth / 2 + 0.1f, 13, 5.6f, 0.15f);
        for (var i = 0; i < 7; i++)
            hangar.SetMaterial(0xd9b23a, Surface.Plain).Box(-6 + i * 2, 5.6f, Depth / 2 + 0.1f, 1, 0.3f, 0.2f);

        return hangar.Bake(new(SkyRayCount: 30, Reach: 6));
    }

    static Vector3 GetArchPoint(int i, float z)
    {
        var (sin, cos) = MathF.SinCos(i * MathF.PI / Ribs);
        return new(-cos * HalfWidth, sin * Height, z);
    }
}
