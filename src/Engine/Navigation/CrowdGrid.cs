using System.Numerics;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Finds walkers by their place. Those of one square lie side by side, so that eight are compared at once.</summary>
sealed class CrowdGrid
{
    /// <summary>Metres.</summary>
    const int SquareSize = 8;

    /// <summary>The grid repeats itself after so many squares.</summary>
    const int SquaresPerSide = 32;

    readonly int[] starts = new int[SquaresPerSide * SquaresPerSide + 1];
    float[] x = [];
    float[] z = [];
    int[] walkers = [];

    public void Fill(ReadOnlySpan<Crowd.Walker> all)
    {
        var eight = Vector256<float>.Count;
        if (walkers.Length < all.Length + eight)
        {
            x = new float[all.Length * 2 + eight];
            z = new float[all.Length * 2 + eight];
            walkers = new int[all.Length * 2 + eight];
        }

        Array.Clear(starts);
        foreach (ref readonly var walker in all)
            starts[NumberOf(walker.FlatPosition, 0, 0)]++;

        for (var i = 1; i < starts.Length; i++)
            starts[i] += starts[i - 1];

        for (var i = all.Length - 1; i >= 0; i--)
        {
            var index = --starts[NumberOf(all[i].FlatPosition, 0, 0)];
            x[index] = all[i].Position.X;
            z[index] = all[i].Position.Z;
            walkers[index] = i;
        }
    }

    /// <summary>Goes through the walkers within a distance, given as its square. Only the nine squares around the position are searched.</summary>
    public Search SearchNear(Vector2 position, float reachSquared) => new(this, position, reachSquared);

    static int NumberOf(Vector2 position, int x, int z) =>
        ((int)MathF.Floor(position.Y / SquareSize) + z & SquaresPerSide - 1) * SquaresPerSide + ((int)MathF.Floor(position.X / SquareSize) + x & SquaresPerSide - 1);

    public ref struct Search(CrowdGrid grid, Vector2 position, float reachSquared)
    {
        int square;
        int at;
        int end;
        uint closeBits;   // of the eight before 'at', a bit each

        /// <summary>The square of the distance within which to search. It may shrink during the search.</summary>
        public float ReachSquared = reachSquared;
        public int Walker { get; private set; }

        public bool Next()
        {
            while (closeBits == 0)
            {
                while (at >= end)
                {
                    if (square == 9)
                        return false;

                    var which = (square++ + 4) % 9;   // the middle one first
                    var number = NumberOf(position, which % 3 - 1, which / 3 - 1);
                    at = grid.starts[number];
                    end = grid.starts[number + 1];
                }

                closeBits = GetCloseBits();
                at += Vector256<float>.Count;
            }

            Walker = grid.walkers[at - Vector256<float>.Count + BitOperations.TrailingZeroCount(closeBits)];
            closeBits &= closeBits - 1;
            return true;
        }

        readonly uint GetCloseBits()
        {
            var across = Vector256.Create(grid.x, at) - Vector256.Create(position.X);
            var along = Vector256.Create(grid.z, at) - Vector256.Create(position.Y);
            var isNear = Vector256.LessThan(across * across + along * along, Vector256.Create(ReachSquared));
            return isNear.ExtractMostSignificantBits() & (uint)((1L << Math.Min(8, end - at)) - 1);
        }
    }
}
