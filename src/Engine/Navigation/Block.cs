namespace Engine;

/// A standing thing as those who walk see it.
readonly record struct Block(Solid Solid, Vector3 At, Quaternion Turn, bool IsFloor)
{
    public Bounds Bounds => Bounds.Around(At, Solid.Extents(Turn));
}
