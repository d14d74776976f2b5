namespace Kestrova.World;

/// <summary>What makes a kind of unit; a row of data/units.json.</summary>
sealed class UnitRecord
{
    public UnitType Type { get; init; }

    /// <summary>The unit's kind for scores. Default: the one named like <see cref="Type"/>.</summary>
    public UniqueUnitType? Kind { get; init; }

    /// <summary>The name of the unit's look. Default: its own name.</summary>
    public string? Look { get; init; }

    /// <summary>The layer of its side.</summary>
    public string Side { get; init; } = "TeamEnemy";

    public float Health { get; init; } = 100;
    public BonusDamageType? Weakness { get; init; }

    /// <summary>The speed in peace, in metres a second; 0 for what doesn't move.</summary>
    public float Walk { get; init; }

    /// <summary>The speed in a fight, in metres a second; 0 for what doesn't move.</summary>
    public float Run { get; init; }

    public bool CanMove => Run > 0;

    /// <summary>How far its cry carries when it sees an enemy, in metres.</summary>
    public float Cry { get; init; } = 20;

    /// <summary>What the unit does when it sees a target: by default, people run after it, and vehicles drive on (ForceMove).</summary>
    public AIMovementOnTargetAcquired? Fight { get; init; }

    /// <summary>A row of data/unitWeapons.json.</summary>
    public string? Weapon { get; init; }

    /// <summary>The unit waits in ambush, with its engine off.</summary>
    public bool Waits { get; init; }

    /// <summary>What the unit leaves behind while it moves: Dust or Wake.</summary>
    public string? Trail { get; init; }

    /// <summary>Boats, which go where others would drown.</summary>
    public bool Floats => Trail == "Wake";

    /// <summary>The clip of its engine.</summary>
    public string? Engine { get; init; }

    /// <summary>Factor on the pitch of the engine's clip.</summary>
    public float Revs { get; init; } = 1;

    /// <summary>Radius in metres in which the unit jams the player's marks: there they show only units that jam. 0 for most units.</summary>
    public float Jams { get; init; }

    /// <summary>Other units look just like this one, and the player has to find out which is which.</summary>
    public bool HasDoubles { get; init; }

    /// <summary>The infected who rises when it has been bitten too often.</summary>
    public string? TurnsInto { get; init; }

    /// <summary>Width, height and length in metres; null for people.</summary>
    public float[]? Size { get; init; }

    /// <summary>Size of its last explosion.</summary>
    public float Blast { get; init; } = 1;
}
