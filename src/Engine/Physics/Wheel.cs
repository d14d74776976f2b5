namespace Engine;

/// <summary>
/// Carries a share of the body above it on a spring, rolls forwards and grips sideways. Its object is the hub, where the
/// wheel rests under the body's weight.
/// </summary>
public sealed class Wheel : Component
{
    Body? body;

    public float Radius = 0.5f;

    /// <summary>Metres that the spring lets it move up, and down.</summary>
    public float Travel = 0.2f;

    /// <summary>The share of its load that it can turn into push, hold or grip.</summary>
    public float Grip = 1;

    /// <summary>Newton metres; negative to drive backwards.</summary>
    public float MotorTorque;

    /// <summary>Newton metres.</summary>
    public float BrakeTorque;

    /// <summary>Degrees; positive turns left.</summary>
    public float SteerAngle;

    public bool IsGrounded { get; private set; }

    protected internal override void OnEnabled()
    {
        body = GetAbove<Body>();
        if (body != null)
            body.wheelCount++;
    }

    protected internal override void OnDisabled()
    {
        if (body != null)
            body.wheelCount--;

        body = null;
        IsGrounded = false;
    }

    protected internal override void OnPhysicsStep()
    {
        if (body.NullIfDestroyed() is not { IsKinematic: false } vehicle)
            return;

        IsGrounded = FindGround(vehicle, out var ground);
        if (IsGrounded)
            Push(vehicle, ground);
    }

    /// <summary>Finds what the wheel stands on. Its own vehicle doesn't count.</summary>
    bool FindGround(Body body, out Hit ground)
    {
        var up = Owner.Up;
        foreach (var hit in Physics.RaycastAll(Position + up * Travel, -up, 2 * Travel + Radius, Layers.GetCollidingLayers(Owner.Layer)))
            if (hit.Collider.attachedBody != body && !hit.Collider.IsTrigger)
            {
                ground = hit;
                return true;
            }

        ground = default;
        return false;
    }

    void Push(Body body, Hit ground)
    {
        var up = Owner.Up;
        var carriedMass = body.Mass / body.wheelCount;
        var step = Time.PhysicsStep;
        var velocity = body.VelocityAt(ground.Point);

        // At rest the spring is pressed by half of its way; the damper lets it swing once.
        var gravity = Physics.Gravity.Length();
        var compression = 2 * Travel + Radius - ground.Distance;
        var spring = gravity * compression / Travel;
        var damper = MathF.Sqrt(gravity / Travel) * Vector3.Dot(velocity, up);
        var load = MathF.Max(0, spring - damper) * carriedMass;

        var forward = Vector3.Transform(Vector3.UnitZ, Owner.Rotation * Turn.Yaw(SteerAngle));
        forward = Vector3.Normalize(forward - ground.Normal * Vector3.Dot(forward, ground.Normal));
        var side = Vector3.Cross(ground.Normal, forward);
        var rolling = Vector3.Dot(velocity, forward);
        var brake = Math.Clamp(-rolling * carriedMass / step, -BrakeTorque / Radius, BrakeTorque / Radius);
        var along = MotorTorque / Radius + brake;
        // Half, as what the wheels push at also turns the body.
        var across = -Vector3.Dot(velocity, side) * carriedMass / step / 2;
        var force = forward * along + side * across;
        var max = load * Grip;
        var strength = force.Length();
        if (strength > max)
            force *= max / strength;

        body.AddForce(up * load + force, ground.Point);
    }
}
