namespace Engine;

/// What the map knows of a standing collider.
sealed class Footprint(ShapeCollider part)
{
    public readonly ShapeCollider Part = part;

    /// As it is mapped, and as it was seen last.
    public Block Block, Seen;
    public Bounds Bounds;
    public bool IsMapped, IsWatched;

    public Block Now()
    {
        var owner = Part.owner;
        return new(Part.Measure(owner.Scale), owner.ToWorld(Part.Centre), owner.Rotation,
            Layers.FootingOf(owner.Layer) == Footing.Floor);
    }
}
