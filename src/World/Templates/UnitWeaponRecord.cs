namespace Kestrova.World;

/// <summary>A weapon of units; a row of data/unitWeapons.json. Times are seconds, lengths metres.</summary>
sealed class UnitWeaponRecord
{
    public float Damage { get; init; }

    /// <summary>Metres around a bullet's hit in which everybody is hurt by Damage. Shots that fly have a <see cref="Blast"/> instead.</summary>
    public float Radius { get; init; } = 0.6f;

    public float Range { get; init; }

    /// <summary>How far it looks for targets; by default a little beyond its range.</summary>
    public float? Sight { get; init; }

    /// <summary>Seconds from the decision to fire until the first shot.</summary>
    public float Aim { get; init; }

    /// <summary>Seconds after a shot, or after a whole burst.</summary>
    public float Pause { get; init; }

    /// <summary>Shots in a burst; 0 for no bursts.</summary>
    public int Burst { get; init; }

    /// <summary>Seconds between the shots of a burst.</summary>
    public float BurstPause { get; init; }

    /// <summary>Shots until the weapon has to reload; 0 if it never has to.</summary>
    public int Clip { get; init; }

    public float Reload { get; init; }

    /// <summary>The share by which each shot turns towards a random direction; 0 is exact.</summary>
    public float Spread { get; init; }

    public bool IsMelee { get; init; }

    /// <summary>Metres a second of shots that one can see fly; all others are there at once.</summary>
    public float Speed { get; init; }

    /// <summary>Leaves smoke behind; shells only glow.</summary>
    public bool IsRocket { get; init; }

    /// <summary>How fast a shot turns to its target: the share of the remaining angle, per second. 0 flies straight on.</summary>
    public float Homing { get; init; }

    /// <summary>Leaves upright and comes down on its target, whatever stands between.</summary>
    public bool Climbs { get; init; }

    /// <summary>A target that turns away in time isn't hit.</summary>
    public bool CanMiss { get; init; }

    /// <summary>Metres around the explosion in which everybody is hurt by AreaDamage.</summary>
    public float Blast { get; init; }
    public float AreaDamage { get; init; }

    /// <summary>Flares divert the shots of weapons on the layer "SAM".</summary>
    public string? Layer { get; init; }

    /// <summary>The clip of a shot, or of a whole burst.</summary>
    public string Sound { get; init; } = "";

    /// <summary>Tags of what it is fired at.</summary>
    public string[] At { get; init; } = ["Soldier", "Vehicle", "civilian"];
}
