namespace Engine;

/// What the map knows of a standing collider.
sealed class Footprint(Collider part)
{
    public readonly Collider Part = part;

    /// As it is mapped, and as it was seen last.
    public Obstacle? Obstacle, Seen;
    public Bounds Bounds;
    public bool IsFloor, IsWatched;
}
