using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

/// A collider as the physics engine sees it.
sealed class ColliderShape(ShapeCollider collider) : RigidBodyShape
{
    /// Metres that a collider can be moved by hand before the tree of all things is rebuilt around it.
    const float Slack = 0.8f;

    Vector3 offset;   // from the middle of its body
    Quaternion turn = Quaternion.Identity;
    bool isTurned;
    Bounds? room;

    public readonly ShapeCollider Collider = collider;
    public Solid Solid { get; private set; }

    /// Neither a trigger nor a part of a body, as of when it came into the world.
    public readonly bool IsPassive = collider is { IsTrigger: false, body: null };

    /// The shape's place in the world, as of the last step or move.
    public Vector3 At { get; private set; }
    public Quaternion Facing { get; private set; }

    public bool IsDynamic => RigidBody!.MotionType == MotionType.Dynamic;

    /// Moves by itself, without regard for others.
    public bool Flies => RigidBody is { MotionType: MotionType.Kinematic } body && body.Velocity != JVector.Zero;

    public bool Fit(Solid solid, Vector3 offset, Quaternion turn)
    {
        if (Solid == solid && this.offset == offset && this.turn == turn)
            return false;
        (Solid, this.offset, this.turn, isTurned) = (solid, offset, turn, !turn.IsIdentity);
        return true;
    }

    public override void SupportMap(in JVector direction, out JVector result)
    {
        var point = isTurned
            ? Vector3.Transform(Solid.Farthest(Vector3.Transform(direction, Quaternion.Conjugate(turn))), turn)
            : Solid.Farthest(direction);
        result = point + offset;
    }

    public override void GetCenter(out JVector point) => point = offset;

    /// Called for every change of place, and so the moment to remember it.
    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        if (room is { } kept)
        {
            box = new(kept.Min, kept.Max);
            return;
        }
        Facing = isTurned ? (Quaternion)orientation * turn : orientation;
        At = (Vector3)position + Vector3.Transform(offset, orientation);
        var bounds = Bounds.Around(At, Solid.Extents(Facing));
        box = new(bounds.Min, bounds.Max);
    }

    /// Moves a shape that has no body. False when it needs another room.
    public bool MovesInRoom(Vector3 at, Quaternion turn)
    {
        (At, Facing) = (at, turn);
        var extents = Solid.Extents(turn);
        if (room?.Contains(Bounds.Around(at, extents)) == true)
            return true;
        room = Bounds.Around(at, extents + new Vector3(Slack));
        return false;
    }

    public bool Cast(Vector3 from, Vector3 direction, float radius, float length, out float at, out Vector3 normal)
    {
        var back = Quaternion.Conjugate(Facing);
        var hit = Solid.Cast(Vector3.Transform(from - At, back), Vector3.Transform(direction, back), radius, length,
            out at, out normal);
        if (hit)
            normal = Vector3.Transform(normal, Facing);
        return hit;
    }

    public float DistanceTo(Vector3 point) =>
        Solid.DistanceTo(Vector3.Transform(point - At, Quaternion.Conjugate(Facing)));

    /// Whether another solid, at its own place, overlaps it.
    public bool Touches(Solid solid, Vector3 centre, Quaternion turn)
    {
        var (own, other) = (new Support(Solid), new Support(solid));
        return NarrowPhase.Overlap(own, other, Facing, turn, At, centre);
    }

    public Support AsSupport() => new(Solid);

    public readonly struct Support(Solid solid) : ISupportMappable
    {
        public void SupportMap(in JVector direction, out JVector result) => result = solid.Farthest(direction);
        public void GetCenter(out JVector point) => point = default;
    }
}
