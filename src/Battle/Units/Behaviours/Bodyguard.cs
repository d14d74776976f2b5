namespace Kestrova;

/// <summary>A vehicle that escorts somebody important. It keeps its place in the ring around the car.</summary>
public sealed class Bodyguard : Component
{
    /// <summary>Seconds between two corrections of its way.</summary>
    const float CorrectionInterval = 0.3f;

    /// <summary>Metres beyond its place to which it steers.</summary>
    const float LeadDistance = 9;

    /// <summary>Metres a second that it may be faster than the car.</summary>
    const float MaxExtraSpeed = 4.5f;

    public GuardedCar? Car { get => field.Live(); private set; }

    public void Join()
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
        Get<NavAgent>()?.Speed = Math.Clamp(GuardedCar.GuardedSpeed + Vector3.Dot(destination - Position, direction) / 2, 0, GuardedCar.GuardedSpeed + MaxExtraSpeed);
    }
}
