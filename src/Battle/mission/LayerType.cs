namespace Kestrova;

/// The physics layers that tell sides apart, by number.
public enum LayerType
{
    Zuvez = 13, RudidFire, Ally, Enemy, AllyFire, EnemyFire, SAM, Building = 26, Zombie = 31,
}
