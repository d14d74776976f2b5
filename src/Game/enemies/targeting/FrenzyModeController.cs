namespace Kestrova;

/// Measures the noise that calls the infected.
public sealed class FrenzyModeController : Component
{
    public bool isActive;
    public FrenzyDangerLevel MeterDangerLevel;
}
