namespace Kestrova;

/// <summary>Nothing in the game uses this. Drives like a person walks: along walls and over steps.</summary>
public sealed class TankCharacterControllerScript : Component
{
    const float MinMotionSquared = 0.25f;

    /// <summary>Metres a second.</summary>
    public float m_MaxSpeed = 7.5f;

    /// <summary>Degrees a second.</summary>
    public float m_MaxTurnSpeed = 50;

    CharacterMover? m_CharacterController;
    bool m_OnGround;
    float m_Gas;
    float m_Steering;

    protected override void OnCreated() => m_CharacterController = Get<CharacterMover>();

    [Message] public void OnSetGas(float gas) => m_Gas = gas;
    [Message] public void OnSetSteering(float steer) => m_Steering = steer;

    protected override void OnPhysicsStep()
    {
        var motion = m_OnGround ? Owner.Forward * m_Gas * m_MaxSpeed : default;
        if (m_OnGround && m_Steering != 0)
            Rotation *= Turn.Yaw(m_Steering * m_MaxTurnSpeed * Time.PhysicsStep);

        if ((m_OnGround && motion.LengthSquared() <= MinMotionSquared) || m_CharacterController is not { } mover)
            return;

        mover.Move((motion + Physics.Gravity) * Time.PhysicsStep);   // only a mover that presses down notices the ground
        m_OnGround = mover.IsGrounded;
    }
}
