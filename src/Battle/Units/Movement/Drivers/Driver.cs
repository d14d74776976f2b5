/*
 * Keeps the latest orders (throttle, wheel, target point, speed limit) that callers hand over
 * through the setters, until a subclass reads them in its own step. The base moves nothing itself.
 */
namespace Kestrova;

/// <summary>What all drivers have in common.</summary>
public abstract class Driver : Component, IPhysicsScript
{
    /// <summary>Metres a second.</summary>
    public float m_MaxSpeed = 7.5f;

    /// <summary>Metres a second while somebody is ahead; -1 otherwise.</summary>
    public float m_FollowSpeed = -1;

    protected float m_Gas { get; private set; }
    protected float m_Steering { get; private set; }
    protected Vector3 m_SteerPos { get; set; }
    protected Body? m_Rigidbody { get => field.NullIfDestroyed(); private set; }

    /// <summary>
    /// An override must call this base method, or m_Rigidbody stays null.
    /// </summary>
    protected override void OnCreated() => m_Rigidbody = Get<Body>();

    public float GetGas() => m_Gas;
    public float GetMaxSpeed() => m_MaxSpeed;
    /// <summary>
    /// A follow speed can only lower the limit: with a maximum of 7.5, -1 gives 7.5, 5 gives 5, 9
    /// gives 7.5 and 0 gives 0.
    /// </summary>
    public float GetMaxOrFollowSpeed() => m_FollowSpeed < 0 ? m_MaxSpeed : MathF.Min(m_FollowSpeed, m_MaxSpeed);
    public void SetGas(float gas) => m_Gas = gas;
    public void SetSteering(float steering) => m_Steering = steering;
    public void SetSteerPos(Vector3 steerPos) => m_SteerPos = steerPos;
    public void SetFollowSpeed(float speedToFollow) => m_FollowSpeed = speedToFollow;
}
