namespace Kestrova;

/// <summary>Turns a throttle and a wheel into motion.</summary>
public interface IPhysicsScript
{
    float GetGas();
    float GetMaxSpeed();

    /// <summary>The highest speed, or less while it drives behind somebody.</summary>
    float GetMaxOrFollowSpeed();

    /// <summary>0 stops, 1 is full throttle.</summary>
    void SetGas(float gas);

    /// <summary>Positive turns left.</summary>
    void SetSteering(float steering);

    /// <summary>The point to drive towards, for drivers that don't use the wheel.</summary>
    void SetSteerPos(Vector3 steerPos);

    /// <summary>-1 when nobody is ahead.</summary>
    void SetFollowSpeed(float speedToFollow);
}
