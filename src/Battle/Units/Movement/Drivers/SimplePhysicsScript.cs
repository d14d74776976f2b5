/*
 * Turns throttle and wheel into one force and one torque per physics step, both multiplied by the
 * body's mass so that heavy and light units respond alike.
 */
namespace Kestrova;

/// <summary>Nothing in the game uses this. Pushes a body along, without wheels.</summary>
public sealed class SimplePhysicsScript : Driver
{
    /// <summary>Turns no faster than this many radians a second.</summary>
    public float m_MaxTurnSpeed = 50;
    public float m_Acceleration = 25;
    public float m_AngularAccel = 100;
    public float m_Braking = 25;

    float m_DefaultHeight;

    protected override void OnEnabled() => m_DefaultHeight = Position.Y;

    protected override void OnPhysicsStep()
    {
        if (m_Rigidbody is not { } body)
            return;

        var maxSpeed = GetMaxOrFollowSpeed();
        var force = Vector3.Zero;
        // With positive gas at or above the limit neither branch applies, and the unit coasts.
        // Negative gas drives backwards below the limit and brakes above it.
        if (m_Gas != 0 && body.Velocity.Length() < maxSpeed)
            force = Owner.Forward * m_Gas * m_Acceleration * maxSpeed;
        else if (m_Gas <= 0)
            force = -body.Velocity * m_Braking;

        if (m_Steering != 0 && body.AngularVelocity.Length() < m_MaxTurnSpeed)
            body.AddTorque(Owner.Up * m_Steering * m_AngularAccel * body.Mass);

        // With the default braking this ends at about 0.013 metres a second.
        if (force.LengthSquared() > 0.1f)
            body.AddForce(force * body.Mass);

        if (!body.UsesGravity)
            Position = Position with { Y = m_DefaultHeight };
    }
}
