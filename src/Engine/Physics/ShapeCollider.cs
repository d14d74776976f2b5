using Jitter2.Dynamics;

namespace Engine;

/// <summary>A collider with a simple shape.</summary>
public abstract class ShapeCollider : Collider
{
    internal ColliderShape? shape;   // while it is in the world
    internal RigidBody? staticBody;   // holds it there when it has no body
    internal bool wasMoved;   // by hand
    Vector3 centre;

    /// <summary>Relative to its object.</summary>
    public Vector3 Centre { get => centre; set => Set(ref centre, value); }

    /// <summary>The axis-aligned box around it, whether or not it is switched on.</summary>
    public override Bounds Bounds =>
        Bounds.Around(Owner.ToWorld(centre), GetGeometry(Owner.Scale).Extents(Owner.Rotation));

    internal override Obstacle? Obstacle => new(GetGeometry(Owner.Scale), Owner.ToWorld(centre), Owner.Rotation);

    internal abstract ColliderGeometry GetGeometry(Vector3 scale);

    /// <summary>The collider's middle and rotation relative to an object above it.</summary>
    internal (Vector3 At, Quaternion Turn) GetTransformRelativeTo(SceneObject top)
    {
        var position = centre;
        var rotation = Quaternion.Identity;
        for (var o = Owner; o != top; o = o.parentObject!)
        {
            position = o.localPosition + Vector3.Transform(position * o.localScale, o.localRotation);
            rotation = o.localRotation * rotation;
        }

        return (position * top.Scale, rotation);
    }

    internal override bool CanMove => attachedBody != null || wasMoved;
    internal override bool IsAwake => shape is { RigidBody.IsActive: true };

    /// <summary>Hands its size and place over to the physics engine.</summary>
    internal void UpdatePhysicsShape()
    {
        var geometry = GetGeometry(Owner.Scale);
        if (attachedBody is null)
        {
            if (shape!.UpdateGeometry(geometry, default, Quaternion.Identity))
                Owner.game.Physics.NotifyChanged(shape);

            // A static body costs nothing, but wakes no sleeping one. So triggers are kinematic, and moved colliders are while a body sleeps.
            staticBody!.MotionType = IsTrigger || (wasMoved && Owner.game.Physics.HasSleepers) ? MotionType.Kinematic : MotionType.Static;
            Put(staticBody, Owner.ToWorld(centre), Owner.Rotation);
            Owner.game.Navigation.Notice(this);
            return;
        }

        var (position, turn) = GetTransformRelativeTo(attachedBody.Owner);
        if (shape!.UpdateGeometry(geometry, position - attachedBody.CentreOfMass, turn))
            Owner.game.Physics.NotifyChanged(shape);
    }

    /// <summary>Places the shape. The physics engine only hears of it when the shape leaves the room that was kept for it.</summary>
    void Put(RigidBody body, Vector3 position, Quaternion rotation)
    {
        body.Data.Orientation = rotation;
        if (!wasMoved || !shape!.TryMove(position, rotation))
        {
            body.Position = position;
            return;
        }

        body.Data.Position = position;
        if (body.MotionType == MotionType.Kinematic)
            body.SetActivationState(true);
    }

    internal override void SyncFromObject()
    {
        if (shape is null)
            return;

        wasMoved = true;
        UpdatePhysicsShape();
    }
}
