namespace Kestrova.World.Shapes;

/// <summary>Five jagged tiers, green or under snow.</summary>
static class Pine
{
    const int Tiers = 5;
    const int Points = 14;

    public static MeshData Build(int seed, bool snow)
    {
        var random = new Random(seed);
        var pine = new MeshBuilder { BrightnessVariation = 0.06f };
        var height = 8f + random.Next(4);
        pine.SetMaterial(0x4b3a2a, Surface.Wood).Cylinder(Vector3.Zero, new(0, 1.6f, 0), 0.22f, 0.2f, sides: 5, caps: false);
        for (var tier = 0; tier < Tiers; tier++)
            AddTier(pine, tier, height, random.NextSingle() * 6, snow);

        return pine.Bake(new(SkyRayCount: 16, Reach: 1.5f, Strength: 0.6f));
    }

    static void AddTier(MeshBuilder pine, int tier, float height, float turn, bool snow)
    {
        var y = 1.1f + tier * (height - 1.6f) / Tiers;
        var radius = 2.35f * (1 - tier / (Tiers + 0.4f));
        Vector3 GetTip(int i)
        {
            var isLong = (i & 1) == 0;
            var (sin, cos) = MathF.SinCos(turn + i % Points * MathF.Tau / Points);
            return new Vector3(cos, 0, sin) * (isLong ? radius : radius * 0.6f) + new Vector3(0, isLong ? y - 0.35f : y + 0.1f, 0);
        }

        for (var i = 0; i < Points; i++)
        {
            var white = snow && (i * 7 + tier * 3) % 4 != 0;
            var green = tier > 3 ? 0x3f5f3cu : 0x2f4a30u;
            pine.SetMaterial(white ? 0xe6edf2u : green, snow ? Surface.Snow : Surface.Leaf, heat: snow ? 0.29f : 0.22f)
                .AddFaceAwayFrom(new(0, y, 0), new(0, y + height / Tiers * 1.75f, 0), GetTip(i), GetTip(i + 1));
            if (snow && tier < 3 && (i + tier) % 2 == 0)
                AddFringe(pine, y, GetTip(i), GetTip(i + 1));
        }
    }

    /// <summary>Green that shows below the snow.</summary>
    static void AddFringe(MeshBuilder pine, float y, Vector3 a, Vector3 b)
    {
        Vector3 Below(Vector3 tip) => tip * new Vector3(1.08f, 1, 1.08f) - new Vector3(0, 0.25f, 0);
        pine.SetMaterial(0x2b4432, Surface.Leaf, heat: 0.22f).AddFaceAwayFrom(new(0, y + 1, 0), a, b, Below(b), Below(a));
    }
}
