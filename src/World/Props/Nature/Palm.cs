namespace Kestrova.World.Shapes;

/// <summary>A leaning trunk with eleven fronds, each folded along its middle.</summary>
static class Palm
{
    public static MeshData Build(int seed)
    {
        var palm = new MeshBuilder();
        var top = new Vector3(0.7f, 6 + new Random(seed).Next(3), 0.2f);
        var middle = top * new Vector3(0.35f, 0.5f, 0.35f);
        palm.SetMaterial(0x8a7150, Surface.Wood)
            .Cylinder(Vector3.Zero, middle, 0.24f, 0.18f, caps: false)
            .Cylinder(middle, top, 0.18f, 0.15f, caps: false);
        for (var i = 0; i < 11; i++)
            AddFrond(palm, top, turn: i * 2.4f, rise: i < 5 ? 0.9f : 0.25f);   // about the golden angle: fronds spread evenly

        return palm.Bake(new(SkyRayCount: 16, Reach: 2, OnGround: false, Strength: 0.5f));
    }

    static void AddFrond(MeshBuilder palm, Vector3 top, float turn, float rise)
    {
        var outwards = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn));
        var side = new Vector3(-outwards.Z, 0, outwards.X);
        Vector3 Spine(float share) => top + outwards * share * 3.1f + new Vector3(0, rise * share * 1.6f - share * share * 2.3f, 0);
        Vector3 Edge(float share, int sideSign) =>
            Spine(share) + side * sideSign * (0.1f + 0.5f * MathF.Sin(share * 2.9f)) - new Vector3(0, 0.22f, 0);

        for (var i = 0; i < 3; i++)
        {
            var from = i / 3f;
            var to = (i + 1) / 3f;
            palm.SetMaterial(i % 2 == 0 ? 0x64713fu : 0x525f33u, Surface.Leaf, heat: 0.24f);
            foreach (var sideSign in Sides.Both)
                palm.AddFaceAwayFrom(Spine(from) - new Vector3(0, 2, 0), Spine(from), Spine(to), Edge(to, sideSign), Edge(from, sideSign));
        }
    }
}
