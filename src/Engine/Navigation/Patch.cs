namespace Engine;

/// <summary>A rectangle of cells that can be crossed in every direction.</summary>
struct Patch
{
    public int Island;

    // Cells; the end ones lie outside
    public short X;
    public short Z;
    public short EndX;
    public short EndZ;

    public float Height;
    public byte Area;
    public Link[] Links;
}

/// <summary>The stretch of an edge that two patches share. It lies at a z and runs along x, or the other way round.</summary>
readonly record struct Link(int To, byte Area, bool AlongX, float At, float Low, float High)
{
    public Vector2 Point(float along) => AlongX ? new(along, At) : new(At, along);

    /// <summary>The point where a straight way crosses this stretch, or comes nearest to it.</summary>
    public Vector2 Cross(Vector2 from, Vector2 to)
    {
        var (start, end, side, sideways) = AlongX
            ? (from.Y, to.Y, from.X, to.X - from.X)
            : (from.X, to.X, from.Y, to.Y - from.Y);
        var share = (At - start) / (end - start);
        return Point(Math.Clamp(share is > 0 and < 1 ? side + sideways * share : side, Low, High));
    }
}
