using Jitter2.Dynamics;

namespace Engine;

/// <summary>A collider with a simple shape.</summary>
public abstract class ShapeCollider : Collider
{
    internal ColliderShape? shape;   // while it is in the world
    internal RigidBody? stand;       // holds it there when it has no body
    internal bool wasMoved;          // by hand
    Vector3 centre;

    /// <summary>Relative to its object.</summary>
    public Vector3 Centre { get => centre; set => Change(ref centre, value); }

    /// <summary>The upright box around it, whether or not it is switched on.</summary>
    public override Bounds Bounds =>
        Bounds.Around(Owner.ToWorld(centre), Measure(Owner.Scale).Extents(Owner.Rotation));

    internal override Obstacle? Outline => new(Measure(Owner.Scale), Owner.ToWorld(centre), Owner.Rotation);

    internal abstract Solid Measure(Vector3 scale);

    /// <summary>The collider's middle and rotation relative to an object above it.</summary>
    internal (Vector3 At, Quaternion Turn) PlaceBelow(SceneObject top)
    {
        var position = centre;
        var turn = Quaternion.Identity;
        for (var o = Owner; o != top; o = o.parentObject!)
        {
            position = o.localPosition + Vector3.Transform(position * o.localScale, o.localRotation);
            turn = o.localRotation * turn;
        }

        return (position * top.Scale, turn);
    }

    internal override bool Moves => attachedBody != null || wasMoved;
    internal override bool IsAwake => shape is { RigidBody.IsActive: true };

    /// <summary>Hands its size and place over to the physics engine.</summary>
    internal void Fit()
    {
        var solid = Measure(Owner.Scale);
        if (attachedBody is null)
        {
            if (shape!.Fit(solid, default, Quaternion.Identity))
                Owner.game.Physics.Touch(shape);

            // What stands costs the physics engine nothing, and is felt by all that is awake. Triggers always are.
            stand!.MotionType = IsTrigger || (wasMoved && Owner.game.Physics.HasSleepers) ? MotionType.Kinematic : MotionType.Static;
            Put(stand, Owner.ToWorld(centre), Owner.Rotation);
            Owner.game.Navigation.Notice(this);
            return;
        }

        var (position, turn) = PlaceBelow(attachedBody.Owner);
        if (shape!.Fit(solid, position - attachedBody.CentreOfMass, turn))
            Owner.game.Physics.Touch(shape);
    }

    /// <summary>Places the shape. The physics engine only hears of it when the shape leaves the room that was kept for it.</summary>
    void Put(RigidBody stand, Vector3 position, Quaternion turn)
    {
        stand.Data.Orientation = turn;
        if (!wasMoved || !shape!.MovesInRoom(position, turn))
        {
            stand.Position = position;
            return;
        }

        stand.Data.Position = position;
        if (stand.MotionType == MotionType.Kinematic)
            stand.SetActivationState(true);
    }

    internal override void TakePlace()
    {
        if (shape is null)
            return;

        wasMoved = true;
        Fit();
    }
}
