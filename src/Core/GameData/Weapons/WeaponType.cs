namespace Kestrova;

/// <summary>A weapon's identity; its name is its id in data and saves.</summary>
public enum WeaponType
{
    None, Bomb_AirStrike,

    /// <summary>The solar cannon: a special weapon whose beam strikes from the sky.</summary>
    Bomb_SOLCannon,

    Countermeasures,

    /// <summary>A weapon whose noise lures the infected, and hurts nobody. No drone carries it.</summary>
    Cannon_Sound = 100,

    Cannon_Sound02, Cannon_Sound03,
    Cannon_K4C1 = 200, Cannon_K4C2, Cannon_K4C3, Cannon_K4C4, Cannon_K4C5,

    /// <summary>The special version of <see cref="Cannon_K4C1"/>, for champions of online matches.</summary>
    Cannon_K4C1_P,

    Missile_K4M1 = 300, Missile_K4M2, Missile_K4M3,
    Rocket_K4R1 = 400, Rocket_K4R2, Rocket_K4R3,
    Bomb_K4B1 = 500, Bomb_K4B2, Bomb_K4B3, Count,
}
