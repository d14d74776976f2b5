using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Finds agents by their place. Those of one square lie side by side, so that eight are compared at once.</summary>
sealed class CrowdGrid
{
    /// <summary>Metres.</summary>
    const int SquareSize = 8;

    /// <summary>The grid repeats itself after so many squares, a power of two.</summary>
    const int SquaresPerSide = 32;

    readonly int[] starts = new int[SquaresPerSide * SquaresPerSide + 1];
    float[] x = [];
    float[] z = [];
    int[] agentIndexes = [];

    public void Fill(ReadOnlySpan<Crowd.AgentState> all)
    {
        var eight = Vector256<float>.Count;
        if (agentIndexes.Length < all.Length + eight)
        {
            x = new float[all.Length * 2 + eight];
            z = new float[all.Length * 2 + eight];
            agentIndexes = new int[all.Length * 2 + eight];
        }

        Array.Clear(starts);
        foreach (ref readonly var state in all)
            starts[NumberOf(state.FlatPosition, 0, 0)]++;

        for (var i = 1; i < starts.Length; i++)
            starts[i] += starts[i - 1];

        for (var i = all.Length - 1; i >= 0; i--)
        {
            ref var index = ref starts[NumberOf(all[i].FlatPosition, 0, 0)];
            index--;
            x[index] = all[i].Position.X;
            z[index] = all[i].Position.Z;
            agentIndexes[index] = i;
        }
    }

    /// <summary>Goes through the agents within a distance, given as its square. Only the nine squares around the position are searched.</summary>
    public Search SearchNear(Vector2 position, float reachSquared) => new(this, position, reachSquared);

    /// <summary>The number of the square that lies <paramref name="x"/> columns and <paramref name="z"/> rows from a position.</summary>
    static int NumberOf(Vector2 position, int x, int z)
    {
        const int LastSquare = SquaresPerSide - 1;
        var column = (int)MathF.Floor(position.X / SquareSize) + x;
        var row = (int)MathF.Floor(position.Y / SquareSize) + z;
        return (row & LastSquare) * SquaresPerSide + (column & LastSquare);
    }

    public ref struct Search(CrowdGrid grid, Vector2 position, float reachSquared)
    {
        int square;
        int index;
        int end;
        uint closeBits;   // a bit for each of the eight agents before 'index'

        /// <summary>The square of the distance within which to search. It may shrink during the search.</summary>
        public float ReachSquared = reachSquared;
        public int AgentIndex { get; private set; }

        public bool MoveNext()
        {
            while (closeBits == 0)
            {
                while (index >= end)
                {
                    if (square == 9)
                        return false;

                    var neighbour = (square + 4) % 9;   // the middle one first
                    square++;
                    var number = NumberOf(position, neighbour % 3 - 1, neighbour / 3 - 1);
                    index = grid.starts[number];
                    end = grid.starts[number + 1];
                }

                closeBits = GetCloseBits();
                index += Vector256<float>.Count;
            }

            AgentIndex = grid.agentIndexes[index - Vector256<float>.Count + BitOperations.TrailingZeroCount(closeBits)];
            closeBits &= closeBits - 1;   // without its lowest bit
            return true;
        }

        readonly uint GetCloseBits()
        {
            var across = Vector256.Create(grid.x, index) - Vector256.Create(position.X);
            var along = Vector256.Create(grid.z, index) - Vector256.Create(position.Y);
            var isNear = Vector256.LessThan(across * across + along * along, Vector256.Create(ReachSquared));
            return isNear.ExtractMostSignificantBits() & (uint)((1L << Math.Min(8, end - index)) - 1);
        }
    }
}
