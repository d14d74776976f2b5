namespace Kestrova;

/// A vehicle of the ring around somebody important. It keeps its place before or behind his car.
public sealed class Bodyguard : Component
{
    /// Seconds, metres from one place to the next, and how much faster or slower it goes to keep its own, in metres a second.
    const float Rhythm = .3f, Gap = 11, Most = 4.5f;

    public GuardedCar? Car { get => field.Live(); private set; }

    /// Before the car, or behind it below 0.
    public int Place { get; private set; }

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
            Place = Car.Enlist(this);
        }
        if (Car is { } car)
            Get<NavAgent>()?.Speed = Math.Clamp(GuardedCar.Pace + (Place * Gap - car.LeadOf(this)) / 2, 0, GuardedCar.Pace + Most);
    }
}
