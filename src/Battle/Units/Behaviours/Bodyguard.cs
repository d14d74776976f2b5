namespace Kestrova;

/// <summary>A vehicle that escorts somebody important. It keeps its place in the ring around the car.</summary>
public sealed class Bodyguard : Component
{
    const float CorrectionInterval = 0.3f;

    /// <summary>Metres beyond its place in the ring to which the vehicle steers.</summary>
    const float LeadDistance = 9;

    /// <summary>Metres a second by which the vehicle may be faster than the car.</summary>
    const float MaxExtraSpeed = 4.5f;

    public GuardedCar? Car { get => field.NullIfDestroyed(); private set; }

    /// <summary>Lets the vehicle look for the car, and keep its place in the ring once there is one.</summary>
    public void StartGuarding()
    {
        Car = null;
        Every(CorrectionInterval, KeepPlace, CorrectionInterval);
    }

    protected override void OnDisabled()
    {
        CancelCalls();
        Car?.Dismiss(this);
        Car = null;
    }

    void KeepPlace()
    {
        if (Car is null && Scene.Get<VIPVehicleScript>() is { } vip)
        {
            Car = vip.Owner.GetOrAdd<GuardedCar>();
            Car.Enlist(this);
        }

        if (Car is not { } car)
            return;

        var destination = car.PlaceOf(this);
        var direction = car.Direction;
        Get<AgentPathFollowScript>()?.SetAgentDestination(destination + direction * LeadDistance);
        var metresBehind = Vector3.Dot(destination - Position, direction);
        Get<NavAgent>()?.Speed = Math.Clamp(GuardedCar.GuardedSpeed + metresBehind / 2, 0, GuardedCar.GuardedSpeed + MaxExtraSpeed);
    }
}
