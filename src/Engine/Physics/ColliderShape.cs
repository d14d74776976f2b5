using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A collider as the physics engine sees it.</summary>
sealed class ColliderShape(ShapeCollider collider) : RigidBodyShape
{
    /// <summary>Metres that a collider can be moved by hand before the tree of all things is rebuilt around it.</summary>
    const float MoveMargin = 0.8f;

    Vector3 offset;   // from the middle of its body
    Quaternion rotation = Quaternion.Identity;
    bool isTurned;
    Bounds? boundsWithMargin;

    public readonly ShapeCollider Collider = collider;
    public ColliderGeometry Geometry { get; private set; }

    /// <summary>Neither a trigger nor a part of a body, as of when it came into the world.</summary>
    public readonly bool IsPassive = collider is { IsTrigger: false, attachedBody: null };

    /// <summary>The shape's place in the world, as of the last step or move.</summary>
    public Vector3 Centre { get; private set; }
    public Quaternion Rotation { get; private set; }

    public bool IsDynamic => RigidBody!.MotionType == MotionType.Dynamic;

    /// <summary>Moves by itself, without regard for others.</summary>
    public bool IsMovingKinematic => RigidBody is { MotionType: MotionType.Kinematic } body && body.Velocity != JVector.Zero;

    public bool UpdateGeometry(ColliderGeometry geometry, Vector3 offset, Quaternion rotation)
    {
        if (Geometry == geometry && this.offset == offset && this.rotation == rotation)
            return false;

        Geometry = geometry;
        this.offset = offset;
        this.rotation = rotation;
        isTurned = !rotation.IsIdentity;
        return true;
    }

    public override void SupportMap(in JVector direction, out JVector result)
    {
        var point = isTurned
            ? Vector3.Transform(Geometry.Farthest(Vector3.Transform(direction, Quaternion.Conjugate(rotation))), rotation)
            : Geometry.Farthest(direction);
        result = point + offset;
    }

    public override void GetCenter(out JVector point) => point = offset;

    /// <summary>Called for every change of place, and so the moment to remember it.</summary>
    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        if (boundsWithMargin is { } withMargin)
        {
            box = new(withMargin.Min, withMargin.Max);
            return;
        }

        Rotation = isTurned ? (Quaternion)orientation * rotation : orientation;
        Centre = (Vector3)position + Vector3.Transform(offset, orientation);
        var bounds = Bounds.Around(Centre, Geometry.Extents(Rotation));
        box = new(bounds.Min, bounds.Max);
    }

    /// <summary>Moves a shape that has no body. False when it has left its bounds with margin: the tree must then learn the new ones.</summary>
    public bool TryMove(Vector3 centre, Quaternion rotation)
    {
        Centre = centre;
        Rotation = rotation;
        var extents = Geometry.Extents(rotation);
        if (boundsWithMargin?.Contains(Bounds.Around(centre, extents)) == true)
            return true;

        boundsWithMargin = Bounds.Around(centre, extents + new Vector3(MoveMargin));
        return false;
    }

    public bool Cast(Vector3 from, Vector3 direction, float radius, float length, out float distance, out Vector3 normal)
    {
        var inverse = Quaternion.Conjugate(Rotation);
        var hit = Geometry.Cast(Vector3.Transform(from - Centre, inverse), Vector3.Transform(direction, inverse), radius, length,
            out distance, out normal);
        if (hit)
            normal = Vector3.Transform(normal, Rotation);

        return hit;
    }

    public float DistanceTo(Vector3 point) =>
        Geometry.DistanceTo(Vector3.Transform(point - Centre, Quaternion.Conjugate(Rotation)));

    /// <summary>Whether another geometry, at its own place, overlaps it.</summary>
    public bool Touches(ColliderGeometry geometry, Vector3 centre, Quaternion rotation)
    {
        var ownSupport = new Support(Geometry);
        var other = new Support(geometry);
        return NarrowPhase.Overlap(ownSupport, other, Rotation, rotation, Centre, centre);
    }

    public Support AsSupport() => new(Geometry);

    public readonly struct Support(ColliderGeometry geometry) : ISupportMappable
    {
        public void SupportMap(in JVector direction, out JVector result) => result = geometry.Farthest(direction);
        public void GetCenter(out JVector point) => point = default;
    }
}
