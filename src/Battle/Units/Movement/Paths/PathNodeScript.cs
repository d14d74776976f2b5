namespace Kestrova;

/// <summary>A point of a path, and where units go from there.</summary>
public sealed class PathNodeScript : Component
{
    public SceneObject? m_NextPathNode { get => field.NullIfDestroyed(); set; }

    /// <summary>The next point's number in the list of all points, for layouts that are being read.</summary>
    public int m_NextPathNodeIndex = -1;

    public int m_PathId = -1;
    public uint m_PathColor = 0xff0000;

    /// <summary>Seconds that units wait here.</summary>
    public float m_Wait;

    public PathScript? m_ParentPath { get => field.NullIfDestroyed(); set; }

    /// <summary>Metres that units may spread to the left.</summary>
    public float m_LeftPathOffset;

    /// <summary>Metres that units may spread to the right.</summary>
    public float m_RightPathOffset;

    /// <summary>What units on their way here do about their targets; 'Ignore' leaves it to them.</summary>
    public AIMovementOnTargetAcquired m_AIStopOnTargetOverride;
}
