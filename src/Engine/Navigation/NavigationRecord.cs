namespace Engine;

/// <summary>What the map knows of a standing collider.</summary>
sealed class NavigationRecord(Collider collider)
{
    public readonly Collider Collider = collider;

    /// <summary>The collider as it is mapped.</summary>
    public Obstacle? Obstacle;

    /// <summary>The collider as it was seen last.</summary>
    public Obstacle? Seen;
    public Bounds Bounds;
    public bool IsFloor;

    /// <summary>True while the collider waits to be mapped, which happens once it rests.</summary>
    public bool IsWatched;
}
