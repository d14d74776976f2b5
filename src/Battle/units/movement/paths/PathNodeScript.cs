namespace Kestrova;

/// A point of a path, and where units go from there.
public sealed class PathNodeScript : Component
{
    public SceneObject? m_NextPathNode { get => field.Live(); set; }

    /// The next point's number in the list of all points, for layouts that are being read.
    public int m_NextPathNodeIndex = -1;

    public int m_PathId = -1;
    public uint m_PathColor = 0xff0000;

    /// Seconds that units wait here.
    public float m_Wait;

    public PathScript? m_ParentPath { get => field.Live(); set; }

    /// Metres that units may spread to each side.
    public float m_LeftPathOffset, m_RightPathOffset;

    /// What units on their way here do about their targets; 'Ignore' leaves it to them.
    public AIMovementOnTargetAcquired m_AIStopOnTargetOverride;
}
