namespace Kestrova;

/// <summary>The physics layers that tell sides apart, by number.</summary>
public enum LayerType
{
    Zuvez = 13, RudidFire, Ally, Enemy, AllyFire, EnemyFire, SAM, Building = 26, Zombie = 31,
}
