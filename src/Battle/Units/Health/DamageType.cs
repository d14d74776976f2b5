namespace Kestrova;

public enum DamageType
{
    DT_None, DT_Bullet,

    /// <summary>The direct hit of a rocket, missile or bomb. The blast that follows is <see cref="DT_ExplosiveSplash"/>.</summary>
    DT_ExplosiveOrdinance,

    /// <summary>The blast of an explosion, which hits everything around.</summary>
    DT_ExplosiveSplash,

    /// <summary>Damage without a type of its own, such as bites.</summary>
    DT_Any,

    /// <summary>Nothing in the game deals this.</summary>
    DT_ZombieGun,

    /// <summary>Nothing in the game deals this. Damage over time has no type of its own.</summary>
    DT_DPS,
}
