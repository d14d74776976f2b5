using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// Joins the colliders on its object and below it into one thing, which forces and collisions move. A kinematic body moves only by its own
/// velocity and by code. Fast bodies don't pass through others.
/// </summary>
public sealed class Body : Component
{
    internal RigidBody? rigid;   // while it is in the world
    internal readonly List<ShapeCollider> colliders = [];
    internal Vector3 middle;   // of its colliders, relative to its object
    internal float innerRadius;   // of its thinnest collider
    internal Vector3 previousMiddle;   // where its middle was before the last step
    internal int wheelCount;

    float mass = 1;
    bool isKinematic;
    bool usesGravity = true;
    bool freezesRotation;
    Vector3 initialVelocity;
    Vector3 initialAngularVelocity;
    Vector3? centreOfMass;

    public float Mass { get => mass; set => Set(ref mass, MathF.Max(value, 1e-3f)); }

    /// <summary>Switching this on stops the body.</summary>
    public bool IsKinematic
    {
        get => isKinematic;
        set
        {
            Set(ref isKinematic, value);
            if (value)
            {
                Velocity = default;
                AngularVelocity = default;
            }
        }
    }

    public bool UsesGravity { get => usesGravity; set => Set(ref usesGravity, value); }
    public bool FreezesRotation { get => freezesRotation; set => Set(ref freezesRotation, value); }

    /// <summary>Relative to its object; the middle of its colliders unless set.</summary>
    public Vector3 CentreOfMass { get => centreOfMass ?? middle; set => Set(ref centreOfMass, value); }
    public Vector3 WorldCentreOfMass => Owner.Position + Vector3.Transform(CentreOfMass, Owner.Rotation);

    /// <summary>Metres a second.</summary>
    public Vector3 Velocity
    {
        get => rigid is null ? initialVelocity : rigid.Velocity;
        set
        {
            initialVelocity = value;
            if (rigid != null)
                rigid.Velocity = value;
        }
    }

    /// <summary>Radians a second, about the vector's direction.</summary>
    public Vector3 AngularVelocity
    {
        get => rigid is null ? initialAngularVelocity : rigid.AngularVelocity;
        set
        {
            initialAngularVelocity = value;
            if (rigid != null)
                rigid.AngularVelocity = value;
        }
    }

    public Vector3 VelocityAt(Vector3 point) => Velocity + Vector3.Cross(AngularVelocity, point - WorldCentreOfMass);

    public bool IsAsleep => rigid is { IsActive: false };

    public void Wake() => rigid?.SetActivationState(true);

    public void Sleep()
    {
        Velocity = default;
        AngularVelocity = default;
        rigid?.SetActivationState(false);
    }

    /// <summary>A force for the length of one physics step: call it in every step to keep pushing.</summary>
    public void AddForce(Vector3 force) => AddImpulse(force * Time.PhysicsStep);
    public void AddForce(Vector3 force, Vector3 point) => AddImpulse(force * Time.PhysicsStep, point);

    public void AddTorque(Vector3 torque)
    {
        if (SyncRigid() is { } rigid)
            AngularVelocity += JVector.Transform(torque * Time.PhysicsStep, rigid.Data.InverseInertiaWorld);
    }

    public void AddImpulse(Vector3 impulse) => SyncRigid()?.ApplyImpulse(impulse);
    public void AddImpulse(Vector3 impulse, Vector3 point) => SyncRigid()?.ApplyImpulse(impulse, point);

    /// <summary>Pushes away from a point for one physics step: less towards the radius, or everywhere alike when that is 0.</summary>
    public void AddExplosion(float force, Vector3 centre, float radius = 0)
    {
        var offset = WorldCentreOfMass - centre;
        var distance = offset.Length();
        if (radius > 0)
            force *= MathF.Max(0, 1 - distance / radius);

        AddForce(distance > 1e-4f ? offset * (force / distance) : new(0, force, 0));
    }

    protected internal override void OnEnabled() => Owner.game.Physics.Add(this);

    protected internal override void OnDisabled()
    {
        Owner.game.Physics.Remove(this);
        initialVelocity = default;
        initialAngularVelocity = default;
    }

    internal void Enter(RigidBody made)
    {
        rigid = made;
        Apply();
        rigid.Velocity = initialVelocity;
        rigid.AngularVelocity = initialAngularVelocity;
    }

    /// <summary>False while the body is only put from place to place.</summary>
    internal bool MovesItself => !isKinematic || rigid!.Velocity != default || rigid.AngularVelocity != default;

    RigidBody? SyncRigid()
    {
        Owner.game.Physics.SyncMovedObjects();
        return rigid;
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        if (rigid != null)
            Apply();
    }

    /// <summary>Hands its settings over to the physics engine.</summary>
    internal void Apply()
    {
        rigid!.MotionType = isKinematic ? MotionType.Kinematic : MotionType.Dynamic;
        rigid.AffectedByGravity = usesGravity;
        rigid.Damping = (linear: 0, angular: 0.005f);
        rigid.AllowedMotion = MotionAxes.Linear | (freezesRotation ? 0 : MotionAxes.Angular);
        UpdateColliders();
    }

    /// <summary>Finds out how its colliders lie together. Its weight is spread as in a box around them.</summary>
    internal void UpdateColliders()
    {
        Bounds? around = null;
        innerRadius = float.MaxValue;
        foreach (var collider in colliders)
        {
            var (position, turn) = collider.GetTransformRelativeTo(Owner);
            var geometry = collider.GetGeometry(collider.Owner.Scale);
            var bounds = Bounds.Around(position, geometry.Extents(turn));
            innerRadius = MathF.Min(innerRadius, geometry.InnerRadius);
            if (!collider.IsTrigger)
                around = around?.With(bounds) ?? bounds;
        }

        middle = around?.Centre ?? default;
        var size = around is { } box ? Vector3.Max(box.Size, new(0.01f)) : Vector3.One;
        var x = size.X * size.X;
        var y = size.Y * size.Y;
        var z = size.Z * size.Z;
        var inertiaFactor = mass / 12;
        rigid!.SetMassInertia(new JSymmetricMatrix((y + z) * inertiaFactor, 0, 0, (x + z) * inertiaFactor, 0, (x + y) * inertiaFactor), mass);
        foreach (var collider in colliders)
            collider.UpdatePhysicsShape();

        SyncFromObject();
    }

    /// <summary>Moves the body to where its object has been put.</summary>
    internal void SyncFromObject()
    {
        JVector position = WorldCentreOfMass;
        JQuaternion rotation = Owner.Rotation;
        if (rigid!.Position == position && rigid.Orientation.Equals(rotation))
            return;

        rigid.Data.Orientation = rotation;
        rigid.Position = position;   // tells the world of both
    }

    /// <summary>Moves the object to where its body has gone.</summary>
    internal void SyncToObject()
    {
        Quaternion rotation = rigid!.Orientation;
        Owner.SyncFromBody((Vector3)rigid.Position - Vector3.Transform(CentreOfMass, rotation), rotation);
    }
}
