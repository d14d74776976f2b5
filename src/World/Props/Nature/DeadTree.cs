namespace Kestrova.World.Shapes;

/// <summary>A trunk and bare, broken branches.</summary>
static class DeadTree
{
    public static MeshData Build(int seed)
    {
        var random = new Random(seed);
        var tree = new MeshBuilder();
        tree.SetMaterial(0x5c5247, Surface.Wood, heat: 0.3f).Cylinder(Vector3.Zero, new(0.15f, 3.4f, 0.1f), 0.24f, 0.16f, sides: 5, caps: false);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + random.NextSingle());   // about the golden angle: branches spread evenly
            var from = new Vector3(0.12f, 1.7f + i * 0.33f, 0.08f);
            var middle = from + new Vector3(sin * 0.9f, 0.7f + random.NextSingle() * 0.5f, cos * 0.9f);
            var end = middle + new Vector3(sin + random.NextSingle() - 0.5f, 0.5f + random.NextSingle(), cos + random.NextSingle() - 0.5f);
            tree.Cylinder(from, middle, 0.11f, 0.08f, sides: 4, caps: false).Cylinder(middle, end, 0.08f, 0.03f, sides: 3, caps: false);
        }

        return tree.Bake();
    }
}
