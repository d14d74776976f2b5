namespace Kestrova;

/// A vehicle of the ring around somebody important. It keeps its place beside his car.
public sealed class Bodyguard : Component
{
    /// Seconds, metres before its place for which it heads, and how much faster or slower it goes to keep it, in metres a second.
    const float Rhythm = .3f, Ahead = 9, Most = 4.5f;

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
        var (place, way) = (car.PlaceOf(this), car.Way);
        Get<AgentPathFollowScript>()?.SetAgentDestination(place + way * Ahead);
        Get<NavAgent>()?.Speed = Math.Clamp(GuardedCar.Pace + Vector3.Dot(place - Position, way) / 2, 0, GuardedCar.Pace + Most);
    }
}
