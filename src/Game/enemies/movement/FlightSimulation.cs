namespace Kestrova;

/// Lets a unit fly above where it stands on the map.
public sealed class FlightSimulation : Component;
