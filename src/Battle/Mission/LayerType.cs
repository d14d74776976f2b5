namespace Kestrova;

/// <summary>The physics layers that tell sides apart, by number.</summary>
public enum LayerType
{
    Zuvez = 13, RudidFire, Ally, Enemy, AllyFire, EnemyFire,

    /// <summary>Enemy weapons that fire homing missiles at the drone. The missiles are on the layer "SAMProj".</summary>
    SAM,
    Building = 26, Zombie = 31,
}
