namespace Engine;

/// <summary>What the map knows of a standing collider.</summary>
sealed class Footprint(Collider part)
{
    public readonly Collider Part = part;

    /// <summary>As it is mapped, and as it was seen last.</summary>
    public Obstacle? Obstacle, Seen;
    public Bounds Bounds;
    public bool IsFloor;
    public bool IsWatched;
}
