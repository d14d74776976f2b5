namespace Kestrova.World;

/// <summary>How the shots of a drone's weapon reach their target.</summary>
enum ShotKind
{
    /// <summary>Strikes at once where the player looks.</summary>
    Shell,

    /// <summary>Flies straight to where the player looked.</summary>
    Rocket,

    /// <summary>Steers to where the player looks until it strikes.</summary>
    Guided,

    /// <summary>Pursues a target that the player has marked.</summary>
    Marked,

    /// <summary>Falls from above.</summary>
    Bomb,

    /// <summary>Falls from above, in many pieces.</summary>
    Cluster,
}

/// <summary>
/// How a weapon of the player's drones feels; a row of data/droneWeapons.json. What it can do, and how that grows with its
/// level, stands in the catalogue.
/// </summary>
sealed class DroneWeaponRecord
{
    public ShotKind Shot { get; init; }

    /// <summary>Degrees from the lower to the upper edge of the picture while the weapon is chosen.</summary>
    public float Lens { get; init; } = 5;

    /// <summary>Metres by which the view shakes with each shot.</summary>
    public float Shake { get; init; }

    /// <summary>How fast it loses its aim in steady fire, up to the scatter that the catalogue allows.</summary>
    public float Scatter { get; init; }

    /// <summary>Seconds from the end of a burst until the weapon begins to cool.</summary>
    public float Rest { get; init; }

    /// <summary>Metres a second at first.</summary>
    public float Speed { get; init; }

    /// <summary>Metres a second at most.</summary>
    public float TopSpeed { get; init; }

    /// <summary>Metres a second that each physics step adds.</summary>
    public float Gain { get; init; }

    /// <summary>How sharply it turns.</summary>
    public float Turn { get; init; }

    /// <summary>Size of the explosion; 1 is a shell, 2.4 a rocket. It grows with the weapon's level.</summary>
    public float Blast { get; init; } = 1;

    /// <summary>Armour of this class takes one and a half times the damage.</summary>
    public BonusDamageType Against { get; init; }

    /// <summary>The clip of the shot.</summary>
    public string Sound { get; init; } = "gun30";

    /// <summary>The clip of the explosion.</summary>
    public string Boom { get; init; } = "boom_s";
}
