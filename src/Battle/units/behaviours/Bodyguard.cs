namespace Kestrova;

/// <summary>A vehicle that escorts somebody important. It keeps its place in the ring around the car.</summary>
public sealed class Bodyguard : Component
{
    /// <summary>Seconds between two corrections of its way.</summary>
    const float Rhythm = 0.3f;

    /// <summary>Metres beyond its place to which it steers.</summary>
    const float Ahead = 9;

    /// <summary>Metres a second that it may be faster than the car.</summary>
    const float Most = 4.5f;

    public GuardedCar? Car { get => field.Live(); private set; }

    public void Join()
    {
        Car = null;
        Every(Rhythm, nameof(KeepPlace), Rhythm);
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

        var place = car.PlaceOf(this);
        var way = car.Way;
        Get<AgentPathFollowScript>()?.SetAgentDestination(place + way * Ahead);
        Get<NavAgent>()?.Speed = Math.Clamp(GuardedCar.Pace + Vector3.Dot(place - Position, way) / 2, 0, GuardedCar.Pace + Most);
    }
}
