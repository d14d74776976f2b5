using Jitter2;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>What is made of many triangles, as the physics engine sees it: one thing, looked at only where something is near.</summary>
abstract class SurfaceShape(Collider collider) : IDynamicTreeProxy
{
    public readonly Collider Collider = collider;
    public Bounds Bounds { get; protected init; }

    public int SetIndex { get; set; } = -1;
    public int NodePtr { get; set; }
    public JVector Velocity => default;
    public virtual JBoundingBox WorldBoundingBox => new(Bounds.Min, Bounds.Max);

    /// <summary>Pushes out a body that has sunk in. False when the body doesn't touch the surface. The normal points to the body.</summary>
    public abstract bool PushOut(ColliderShape shape, World world, out Vector3 point, out Vector3 normal);

    public abstract float DistanceTo(Vector3 point);
    public abstract bool Touches(ColliderGeometry geometry, Vector3 centre, Quaternion rotation);

    /// <summary>Finds where a moving ball meets the surface; a ray has no radius.</summary>
    public abstract bool Cast(Vector3 from, Vector3 direction, float radius, float length, out float distance,
        out Vector3 normal);
}
