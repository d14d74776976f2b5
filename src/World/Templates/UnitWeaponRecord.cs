namespace Kestrova.World;

/// A weapon of units; a row of data/unitWeapons.json. Times are seconds, lengths metres.
sealed class UnitWeaponRecord
{
    public float Damage { get; init; }

    /// Metres around its hit in which everybody is hurt.
    public float Radius { get; init; } = 0.6f;

    public float Range { get; init; }

    /// How far it looks for targets; a little beyond its range unless said.
    public float? Sight { get; init; }

    public float Aim { get; init; }
    public float Pause { get; init; }
    public int Burst { get; init; }
    public float BurstPause { get; init; }
    public int Clip { get; init; }
    public float Reload { get; init; }

    /// 0 hits exactly, 1 anything.
    public float Spread { get; init; }

    public bool IsMelee { get; init; }

    /// Metres a second of shots that one can see fly; all others are there at once.
    public float Speed { get; init; }

    /// Leaves smoke behind; shells only glow.
    public bool IsRocket { get; init; }

    /// How well a shot follows its target; 0 flies straight on.
    public float Homing { get; init; }

    /// Leaves upright and comes down on its target, whatever stands between.
    public bool Climbs { get; init; }

    /// A target that turns away in time isn't hit.
    public bool CanMiss { get; init; }

    /// Metres around the explosion in which everybody is hurt by AreaDamage.
    public float Blast { get; init; }
    public float AreaDamage { get; init; }

    /// Flares divert the shots of weapons on the layer "SAM".
    public string? Layer { get; init; }

    /// The clip of a shot, or of a whole burst.
    public string Sound { get; init; } = "";

    /// Tags of what it is fired at.
    public string[] At { get; init; } = ["Soldier", "Vehicle", "civilian"];
}
