namespace Kestrova.World.Shapes;

/// A trunk and bare, broken branches.
static class DeadTree
{
    public static MeshParts Build(int seed)
    {
        var random = new Random(seed);
        var tree = new MeshBuilder();
        tree.Paint(0x5c5247, Surface.Wood, heat: .3f).Cylinder(Vector3.Zero, new(.15f, 3.4f, .1f), .24f, .16f, sides: 5, caps: false);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + random.NextSingle());
            var from = new Vector3(.12f, 1.7f + i * .33f, .08f);
            var middle = from + new Vector3(sin * .9f, .7f + random.NextSingle() * .5f, cos * .9f);
            var end = middle + new Vector3(sin + random.NextSingle() - .5f, .5f + random.NextSingle(), cos + random.NextSingle() - .5f);
            tree.Cylinder(from, middle, .11f, .08f, sides: 4, caps: false).Cylinder(middle, end, .08f, .03f, sides: 3, caps: false);
        }
        return tree.Bake();
    }
}
