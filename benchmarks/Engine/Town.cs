/*
 * Builds its ground and boxes in the current game, which must exist before the constructor runs,
 * and then serves as a source of random points. One formula gives the heights of the ground and of
 * the points, so no query is needed to put something on the ground. Houses, walls and points all
 * draw from one random sequence with a fixed seed, so a change in the number or order of draws
 * changes all that follow.
 */
namespace Kestrova.Benchmarks.Engine;

/// <summary>Hills with houses, thin walls and a bridge on the 300 x 300 m in their middle.</summary>
sealed class Town
{
    public const float Size = 300;
    public const int WallLayer = 26;

    readonly Random random = new(7);

    /// <summary>
    /// The numbers of houses and walls are upper limits, as Build skips those that fall in the
    /// middle.
    /// </summary>
    public Town(int houses, int walls, float groundSize)
    {
        var hills = new Ground(groundSize);
        Game.Current.Drawing.Ground = hills;
        for (var i = 0; i < hills.Heights.Length; i++)
        {
            var x = i % Ground.PointsPerSide;
            var z = i / Ground.PointsPerSide;
            // The grid is stored row by row along x, and half the size is taken off to put its
            // middle at the origin.
            hills.Heights[i] = HeightAt(x * hills.CellSize - groundSize / 2, z * hills.CellSize - groundSize / 2);
        }

        new SceneObject("ground").Add<GroundCollider>();
        for (var i = 0; i < houses; i++)
            Build(new(6 + random.NextSingle() * 16, 6 + random.NextSingle() * 10, 6 + random.NextSingle() * 16));

        for (var i = 0; i < walls; i++)
            Build(new(16, 4, 0.3f));

        // The ground is at 0 in the middle, so the deck is at 6 m.
        var deck = HeightAt(0, 0) + 6;
        Add("deck", new(0, deck, 0), new(20, 0.6f, 6), Quaternion.Identity, 0);
        foreach (var side in (int[])[-1, 1])
        {
            // The foot is sunk into the ground, and the top reaches 0.2 m into the deck, which
            // ends at 10 m, so there is no gap.
            var low = new Vector3(side * 32, HeightAt(side * 32, 0) - 0.5f, 0);
            var high = new Vector3(side * 9.8f, deck, 0);
            // About 21 degrees at x = -32 but 169 at x = 32, where the ramp runs towards -x. A box
            // has the same shape after half a turn.
            var slope = MathF.Atan2(high.Y - low.Y, high.X - low.X);
            Add("ramp", (low + high) / 2, new(Vector3.Distance(low, high), 0.6f, 6),
                Quaternion.CreateFromAxisAngle(Vector3.UnitZ, slope), 0);
        }
    }

    public static float HeightAt(float x, float z) =>
        3 * MathF.Sin(x * 0.03f) * MathF.Cos(z * 0.025f) + MathF.Sin(x * 0.11f + z * 0.07f);

    public Vector3 GetRandomPoint(float above = 0) => GetPointNear(default, (Size - 2) / 2, above);

    /// <summary>
    /// Draws from a square, not a circle, and doesn't keep to the town. The height of the centre is
    /// ignored.
    /// </summary>
    public Vector3 GetPointNear(Vector3 centre, float reach, float above = 0)
    {
        var x = centre.X + (random.NextSingle() * 2 - 1) * reach;
        var z = centre.Z + (random.NextSingle() * 2 - 1) * reach;
        return new(x, HeightAt(x, z) + above, z);
    }

    /// <summary>Builds a house or wall at a random place, but leaves the bridge in the middle free.</summary>
    void Build(Vector3 size)
    {
        var position = GetRandomPoint();
        if (MathF.Abs(position.X) > 40 || MathF.Abs(position.Z) > 25)
            Add("house", position + new Vector3(0, size.Y / 2 - 2, 0), size, Turn.Yaw(random.Next(180)), WallLayer);   // 2 m deep in the sloping ground
    }

    public static SceneObject Add(string name, Vector3 position, Vector3 size, Quaternion turn, int layer)
    {
        // The position is the centre of the box, not its foot.
        var o = new SceneObject(name) { Position = position, Rotation = turn, Layer = layer };
        o.Add<BoxCollider>(c => c.Size = size);
        return o;
    }
}
