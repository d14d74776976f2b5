namespace Kestrova;

/// Turns a throttle and a wheel into motion.
public interface IPhysicsScript
{
    float GetGas();
    float GetMaxSpeed();

    /// The highest speed, or less while it drives behind somebody.
    float GetMaxOrFollowSpeed();

    /// 0 stops, 1 is full throttle.
    void SetGas(float gas);

    /// Positive turns right.
    void SetSteering(float steering);
    void SetSteerPos(Vector3 steerPos);

    /// -1 when nobody is ahead.
    void SetFollowSpeed(float speedToFollow);
}
