namespace Kestrova.World.Shapes;

/// <summary>Lumps of leaves under small leaf faces that are lit like one soft ball.</summary>
sealed class Tree
{
    readonly MeshBuilder mesh = new() { BrightnessVariation = 0 };
    readonly Random random;
    readonly (Vector3 Centre, float Radius)[] lumps;
    readonly float height;
    readonly uint light;
    readonly uint dark;

    Tree(int seed, uint light, uint dark, float radius, float height, int lumpCount)
    {
        random = new(seed);
        this.light = light;
        this.dark = dark;
        this.height = height;
        lumps = new (Vector3, float)[lumpCount];
        for (var i = 0; i < lumps.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / lumps.Length + random.NextSingle());
            var centre = i == 0
                ? new Vector3(0, height * 0.74f, 0)
                : new(cos * radius * 0.52f, height * 0.62f + random.NextSingle() * 1.2f, sin * radius * 0.52f);
            lumps[i] = (centre, radius * (0.52f + random.NextSingle() * 0.16f));
        }
    }

    public static MeshData Build(int seed, uint light, uint dark, float radius = 2.7f, float height = 6.6f, int lumps = 5)
    {
        var tree = new Tree(seed, light, dark, radius, height, lumps);
        tree.mesh.SetMaterial(0x5b4733, Surface.Wood)
            .Cylinder(Vector3.Zero, new(0.2f, height * 0.55f, 0), 0.26f, 0.14f, sides: 5, caps: false);
        foreach (var (centre, size) in tree.lumps)
            tree.mesh.SetMaterial(dark, Surface.Leaf, heat: 0.22f)
                .Blob(centre, new Vector3(size, size * 0.8f, size) * 0.86f, sides: 6, rings: 3, roughness: 0.15f, tree.random.Next());

        tree.AddLeaves(i => i % 3 == 0);
        tree.mesh.BeginPartsWithoutShadow();
        tree.AddLeaves(i => i % 3 != 0);
        return tree.mesh.Bake();
    }

    void AddLeaves(Func<int, bool> which)
    {
        const int PerLump = 30;
        foreach (var (centre, size) in lumps)
            for (var i = 0; i < PerLump; i++)
                if (which(i))
                    AddLeaf(centre, size, 1 - 1.5f * (i + 0.5f) / PerLump, i * GoldenAngle.Radians);
    }

    void AddLeaf(Vector3 centre, float size, float y, float turn)
    {
        float Random() => random.NextSingle();
        var (sin, cos) = MathF.SinCos(turn + Random());
        var reach = MathF.Sqrt(MathF.Max(0, 1 - y * y));
        var outwards = new Vector3(reach * cos, y, reach * sin);
        var position = centre + outwards * new Vector3(size, size * 0.82f, size);
        var fromMiddle = Vector3.Normalize(position - new Vector3(0, height * 0.66f, 0));
        var normal = Vector3.Normalize(outwards * 0.6f + fromMiddle * 0.6f + new Vector3(0, 0.25f, 0));

        var across = Vector3.Normalize(Vector3.Cross(outwards, new(Random() - 0.5f, 1, Random() - 0.5f)));
        var down = Vector3.Cross(outwards, across);
        var half = 0.3f + Random() * 0.3f;
        var brightness = 0.72f + 0.42f * Math.Clamp((position.Y - height * 0.45f) / (height * 0.5f), 0, 1) + (Random() - 0.5f) * 0.25f;
        mesh.SetMaterial(Random() < 0.3f ? dark : light, Surface.Leaf, heat: 0.24f).AddCurvedFace(
            [
                position + across * half, position + down * half * 0.9f + outwards * 0.1f,
                position - across * half, position - down * half * 0.8f + outwards * 0.14f,
            ],
            [normal, normal, normal, normal], [brightness, brightness, brightness, brightness]);
    }
}
