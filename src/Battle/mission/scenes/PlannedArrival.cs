namespace Kestrova;

/// The way of units into a mission.
public sealed class PlannedArrival
{
    /// Each takes any of these that is free: nobody stands so many metres around it.
    public Where From = Where.Named();
    public float Room = 10;

    public Where To = Where.Named();
    public TraverseMode Walk = TraverseMode.PATH;

    /// Where they run in panic.
    public Where? Flee;
}
