namespace Engine;

/// Finds walkers by their place. Those of one square lie side by side.
sealed class CrowdGrid
{
    public struct Spot
    {
        public Vector2 At;
        public float Height;
        public int Walker, Priority;
    }

    /// Squares of 8 m; the grid repeats itself after 32.
    const int Square = 8, Squares = 32;

    readonly int[] starts = new int[Squares * Squares + 1];
    Spot[] spots = new Spot[64];

    public void Fill(ReadOnlySpan<Crowd.Walker> walkers)
    {
        if (spots.Length < walkers.Length)
            spots = new Spot[walkers.Length * 2];
        Array.Clear(starts);
        foreach (ref readonly var walker in walkers)
            starts[NumberOf(walker.At, 0, 0)]++;
        for (var i = 1; i < starts.Length; i++)
            starts[i] += starts[i - 1];
        for (var i = walkers.Length - 1; i >= 0; i--)
        {
            ref readonly var walker = ref walkers[i];
            spots[--starts[NumberOf(walker.At, 0, 0)]] = new() 
            {
                At = walker.At, Height = walker.Place.Y, Walker = i,
                Priority = walker.IsSqueezing ? int.MaxValue : walker.Priority,   // nobody minds who squeezes through
            };
        }
    }

    /// One of the nine squares around a place.
    public ReadOnlySpan<Spot> Near(Vector2 place, int which)
    {
        var square = NumberOf(place, which % 3 - 1, which / 3 - 1);
        return spots.AsSpan(starts[square], starts[square + 1] - starts[square]);
    }

    static int NumberOf(Vector2 at, int x, int z) =>
        ((int)MathF.Floor(at.Y / Square) + z & Squares - 1) * Squares + ((int)MathF.Floor(at.X / Square) + x & Squares - 1);
}
