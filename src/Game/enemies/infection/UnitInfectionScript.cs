namespace Kestrova;

/// Turns a unit into one of the infected.
public sealed class UnitInfectionScript : Component
{
    /// It may still die of it or turn.
    public bool InfectionValid => false;

    public void AttemptInfectionDeath(bool isZombie) { }
}
