/*
 * Steers, drives and brakes the wheels in each physics step, using the orders that the base class
 * keeps. For the first second after enabling, the ground check waits and the body is pushed
 * directly. After that, StandOnWheels decides through m_OnGroundTimer whether gas counts at all,
 * Drive sets the wheel torques, and PushWhenStuck helps when they don't bring enough speed.
 */
namespace Kestrova;

/// <summary>Nothing in the game uses this. Drives a body on its wheels: two in front that steer, and one or more behind.</summary>
public sealed class TankPhysicsScript : Driver
{
    const float SettleDuration = 1;
    const float StuckTimeout = 5;
    const float TightTurnThreshold = 0.9f;
    const float MaxSteerAngle = 60;
    const float GroundingAcceleration = 5;

    public List<SceneObject> m_WheelColliderRefList = [];
    public float m_WheelMotorFrontPower = 2500;
    public float m_WheelMotorRearPower = 2500;

    /// <summary>The vehicle's centre of mass; low between the wheels unless set.</summary>
    public SceneObject? m_CenterOfMassRef { get => field.NullIfDestroyed(); set; }

    Wheel[] m_WheelList = [];
    float m_InitialUpdateTimer;
    float m_OnGroundTimer;
    float m_StuckTimer;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Matches exactly four wheels. This has to come before m_WheelList is built, which would
        // otherwise include the destroyed wheel.
        if (m_WheelColliderRefList is [_, _, var third, var fourth])   // one wheel behind keeps it from rocking
        {
            fourth.Destroy();
            m_WheelColliderRefList.Remove(fourth);
            third.LocalPosition = third.LocalPosition with { X = 0 };
        }

        // Order matters: the first two wheels steer and get the front power. Objects without a
        // Wheel drop out and move later ones up.
        m_WheelList = [.. m_WheelColliderRefList.Select(wheel => wheel.Get<Wheel>()).OfType<Wheel>()];
        if (m_Rigidbody is not { } body)
            return;

        if (m_CenterOfMassRef is { } point)
            body.CentreOfMass = Owner.ToLocal(point.Position);
        else if (m_WheelList.Length > 0)
            body.CentreOfMass -= new Vector3(0, Get<Collider>()?.Bounds.Extents.Y ?? 0, 0);
    }

    protected override void OnEnabled()
    {
        m_InitialUpdateTimer = SettleDuration;
        // Starts full, so that gas already counts during the first second, before the ground check
        // runs.
        m_OnGroundTimer = SettleDuration;
        m_StuckTimer = 0;
    }

    protected override void OnPhysicsStep()
    {
        if (m_Rigidbody is not { } body)
            return;

        var step = Time.PhysicsStep;
        m_InitialUpdateTimer = MathF.Max(0, m_InitialUpdateTimer - step);
        // Steering of 0.5 gives 30 degrees; anything beyond 1 stays at 60.
        if (m_WheelList.Length > 1)
            foreach (var frontWheel in m_WheelList.AsSpan(0, 2))
                frontWheel.SteerAngle = Math.Clamp(m_Steering * MaxSteerAngle, -MaxSteerAngle, MaxSteerAngle);

        if (m_InitialUpdateTimer == 0 && m_WheelList.Length > 0)
            StandOnWheels(body, step);

        // Once all wheels have left the ground, they need a full second of contact before gas
        // counts again. Until then the vehicle brakes as if it had none.
        var gas = m_OnGroundTimer < SettleDuration ? 0 : m_Gas;
        if (gas <= 0)
        {
            foreach (var wheel in m_WheelList)
            {
                wheel.MotorTorque = 0;
                // Brakes build up gently: at a step of 0.02 seconds, each step closes 0.2 percent
                // of the gap.
                wheel.BrakeTorque = float.Lerp(wheel.BrakeTorque, body.Mass * 10, step * 0.1f);
            }

            return;
        }

        var target = gas * GetMaxOrFollowSpeed();
        Drive(body, gas, target, step);
        PushWhenStuck(body, gas, target, step);
    }

    /// <summary>Presses the vehicle down while some of its wheels are in the air. While all are, it doesn't drive.</summary>
    void StandOnWheels(Body body, float step)
    {
        var groundedCount = m_WheelList.Count(static wheel => wheel.IsGrounded);
        m_OnGroundTimer = groundedCount == 0 ? 0 : m_OnGroundTimer + step;
        if (groundedCount == 0 || groundedCount == m_WheelList.Length)
            return;

        var spin = body.AngularVelocity;
        // Fades out pitching and rolling but keeps the turn about the upright axis, so the vehicle
        // can still steer while it settles.
        body.AngularVelocity = Vector3.Lerp(spin, new(0, spin.Y, 0), step * 10);
        foreach (var wheel in m_WheelList)
            if (!wheel.IsGrounded)
                body.AddForce(new(0, -body.Mass * GroundingAcceleration, 0), wheel.Position);
    }

    /// <summary>
    /// Leaves a band around the target speed in which torques stay as they are, so motor and brakes
    /// don't alternate. For a target of 7.5, the motor pulls below 7.125 and the brakes act above
    /// 7.875.
    /// </summary>
    void Drive(Body body, float gas, float target, float step)
    {
        var speed = Vector3.Dot(body.Velocity, Owner.Forward);
        for (var i = 0; i < m_WheelList.Length; i++)
        {
            var wheel = m_WheelList[i];
            if (!wheel.IsGrounded)
                continue;

            if (speed < target * 0.95f)
            {
                // In a tight turn the rear wheels keep their present torque and only the front
                // ones gain more.
                if (i < 2 || MathF.Abs(m_Steering) < TightTurnThreshold)
                    wheel.MotorTorque = float.Lerp(
                        wheel.MotorTorque, gas * (i < 2 ? m_WheelMotorFrontPower : m_WheelMotorRearPower), step * 0.25f);

                wheel.BrakeTorque = 0;
            }
            else if (speed > target * 1.05f)
            {
                wheel.MotorTorque = 0;
                wheel.BrakeTorque = float.Lerp(wheel.BrakeTorque, body.Mass, step * 0.25f);
            }
        }
    }

    /// <summary>Pushes a vehicle that is stuck. In its first second it is always pushed, as its wheels haven't found the ground yet.</summary>
    void PushWhenStuck(Body body, float gas, float target, float step)
    {
        var isNew = m_InitialUpdateTimer > 0;
        if (!isNew && body.Velocity.Length() >= 0.8f * target)
        {
            m_StuckTimer = 0;
            return;
        }

        // Counts time spent below 80 percent of the target, such as under 6 for 7.5. One fast
        // enough step resets it, while steps without gas don't reach this method and leave it as
        // it is.
        m_StuckTimer += step;
        // Blends towards the ordered speed straight ahead, 5 percent per step of 0.02 seconds, and
        // adds that step's gravity.
        if (isNew || m_StuckTimer > StuckTimeout)
            body.Velocity = Vector3.Lerp(body.Velocity, Owner.Forward * GetMaxOrFollowSpeed() * gas, step * 2.5f)
                + Physics.Gravity * step;
    }
}
