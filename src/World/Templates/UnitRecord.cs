namespace Kestrova.World;

/// What makes a kind of unit; a row of data/units.json.
sealed class UnitRecord
{
    public UnitType Type { get; init; }

    /// The unit's kind for scores; the one named like 'Type' unless said.
    public UniqueUnitType? Kind { get; init; }

    /// The name of the unit's look; its own name unless said.
    public string? Look { get; init; }

    /// The layer of its side.
    public string Side { get; init; } = "TeamEnemy";

    public float Health { get; init; } = 100;
    public BonusDamageType? Weakness { get; init; }

    /// Metres a second, in peace and in a fight. What doesn't move has none.
    public float Walk { get; init; }
    public float Run { get; init; }

    /// How far its cry carries when it sees an enemy, in metres.
    public float Cry { get; init; } = 20;

    /// What the unit does when it sees a target: people run after it, vehicles drive on (ForceMove) unless said.
    public AIMovementOnTargetAcquired? Fight { get; init; }

    /// A row of data/unitWeapons.json.
    public string? Weapon { get; init; }

    /// With its engine off, in ambush.
    public bool Waits { get; init; }

    /// What the unit leaves behind while it moves: Dust or Wake.
    public string? Trail { get; init; }

    /// Boats go where others drown.
    public bool Floats => Trail == "Wake";

    /// The clip of its engine, and how much higher than that it runs.
    public string? Engine { get; init; }
    public float Revs { get; init; } = 1;

    /// Metres around it in which the player's marks show nobody.
    public float Jams { get; init; }

    /// Others look just like it, and the player has to find out which is which.
    public bool HasDoubles { get; init; }

    /// The infected who rises when it has been bitten too often.
    public string? TurnsInto { get; init; }

    /// Width, height and length of what isn't a person, and how big it blows up.
    public float[]? Size { get; init; }
    public float Blast { get; init; } = 1;
}
