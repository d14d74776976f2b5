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

    /// <summary><see cref="Navigation.SeaArea"/>, or 0 on land.</summary>
    public byte AreaKind;
    public Link[] Links;
}

/// <summary>The stretch of an edge that two patches share. It lies at a z and runs along x, or the other way round.</summary>
readonly record struct Link(int To, byte AreaKind, bool AlongX, float EdgePosition, float Low, float High)
{
    public Vector2 Point(float along) => AlongX ? new(along, EdgePosition) : new(EdgePosition, along);

    /// <summary>The point where a straight way crosses this stretch, or comes nearest to it.</summary>
    public Vector2 FindCrossingPoint(Vector2 from, Vector2 to)
    {
        if (!AlongX)
        {
            from = new(from.Y, from.X);
            to = new(to.Y, to.X);
        }

        // X is now along the stretch, Y across it
        var share = (EdgePosition - from.Y) / (to.Y - from.Y);
        var along = share is > 0 and < 1 ? from.X + (to.X - from.X) * share : from.X;
        return Point(Math.Clamp(along, Low, High));
    }
}
