namespace Kestrova.World.Shapes;

/// Lumps of leaves under small leaf faces that are lit like one soft ball.
sealed class Tree
{
    readonly MeshBuilder tree = new() { Unevenness = 0 };
    readonly Random random;
    readonly (Vector3 Centre, float Radius)[] lumps;
    readonly float height;
    readonly uint light, dark;

    Tree(int seed, uint light, uint dark, float radius, float height, int lumpCount)
    {
        (random, this.light, this.dark, this.height) = (new(seed), light, dark, height);
        lumps = new (Vector3, float)[lumpCount];
        for (var i = 0; i < lumps.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / lumps.Length + random.NextSingle());
            var centre = i == 0
                ? new Vector3(0, height * .74f, 0)
                : new(cos * radius * .52f, height * .62f + random.NextSingle() * 1.2f, sin * radius * .52f);
            lumps[i] = (centre, radius * (.52f + random.NextSingle() * .16f));
        }
    }

    public static MeshParts Build(int seed, uint light, uint dark, float radius = 2.7f, float height = 6.6f, int lumps = 5)
    {
        var made = new Tree(seed, light, dark, radius, height, lumps);
        made.tree.Paint(0x5b4733, Surface.Wood)
            .Cylinder(Vector3.Zero, new(.2f, height * .55f, 0), .26f, .14f, sides: 5, caps: false);
        foreach (var (centre, size) in made.lumps)
            made.tree.Paint(dark, Surface.Leaf, heat: .22f)
                .Blob(centre, new Vector3(size, size * .8f, size) * .86f, 6, 3, .15f, made.random.Next());
        made.Leaves(i => i % 3 == 0);
        made.tree.SmallPartsFollow();
        made.Leaves(i => i % 3 != 0);
        return made.tree.Bake();
    }

    void Leaves(Func<int, bool> which)
    {
        const int PerLump = 30;
        foreach (var (centre, size) in lumps)
            for (var i = 0; i < PerLump; i++)
                if (which(i))
                    Leaf(centre, size, 1 - 1.5f * (i + .5f) / PerLump, i * 2.39996f);
    }

    void Leaf(Vector3 centre, float size, float y, float turn)
    {
        float Random() => random.NextSingle();
        var (sin, cos) = MathF.SinCos(turn + Random());
        var reach = MathF.Sqrt(MathF.Max(0, 1 - y * y));
        var away = new Vector3(reach * cos, y, reach * sin);
        var at = centre + away * new Vector3(size, size * .82f, size);
        var fromMiddle = Vector3.Normalize(at - new Vector3(0, height * .66f, 0));
        var normal = Vector3.Normalize(away * .6f + fromMiddle * .6f + new Vector3(0, .25f, 0));

        var across = Vector3.Normalize(Vector3.Cross(away, new(Random() - .5f, 1, Random() - .5f)));
        var down = Vector3.Cross(away, across);
        var half = .3f + Random() * .3f;
        var brightness = .72f + .42f * Math.Clamp((at.Y - height * .45f) / (height * .5f), 0, 1) + (Random() - .5f) * .25f;
        tree.Paint(Random() < .3f ? dark : light, Surface.Leaf, heat: .24f).Curved(
            [
                at + across * half, at + down * half * .9f + away * .1f,
                at - across * half, at - down * half * .8f + away * .14f,
            ],
            [normal, normal, normal, normal], [brightness, brightness, brightness, brightness]);
    }
}
