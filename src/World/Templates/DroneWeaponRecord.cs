namespace Kestrova.World;

/// How the shots of a drone's weapon reach their target.
enum ShotKind
{
    /// At once, where the player looks.
    Shell,

    /// Straight, where the player looks.
    Rocket,

    /// Where the player looks until they strike.
    Guided,

    /// After the targets that the player marks first.
    Marked,

    /// From above.
    Bomb,

    /// From above, in many pieces.
    Cluster,
}

/// How a weapon of the player's drones feels; a row of data/droneWeapons.json. What it can do, and how that grows with its
/// level, stands in the catalogue.
sealed class DroneWeaponRecord
{
    public ShotKind Shot { get; init; }

    /// Degrees from the lower to the upper edge of the picture while it is chosen.
    public float Lens { get; init; } = 5;

    /// Metres by which the view shakes with each shot.
    public float Shake { get; init; }

    /// How fast it loses its aim in steady fire, up to the scatter that the catalogue allows.
    public float Scatter { get; init; }

    /// Seconds after a burst until it begins to cool.
    public float Rest { get; init; }

    /// Metres a second, at first and at last, and what each physics step adds.
    public float Speed { get; init; }
    public float TopSpeed { get; init; }
    public float Gain { get; init; }

    /// How sharply it turns.
    public float Turn { get; init; }

    /// Size of the explosion; 1 is a shell, 2.4 a rocket. It grows with the weapon's level.
    public float Blast { get; init; } = 1;

    /// Half as strong again against armour of this class.
    public BonusDamageType Against { get; init; }

    /// Clips of the shot and of the explosion.
    public string Sound { get; init; } = "gun30";
    public string Boom { get; init; } = "boom_s";
}
