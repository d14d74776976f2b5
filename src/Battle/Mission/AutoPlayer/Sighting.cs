namespace Kestrova;

/// <summary>What the automatic player knows of a unit: as much as the picture shows, or only where its marker points to.</summary>
sealed class Sighting(SceneObject unit)
{
    /// <summary>Share of each new measurement in the estimated speed.</summary>
    const float SpeedSmoothing = 0.15f;

    /// <summary>Seconds until a hidden unit is looked for again.</summary>
    const float ForgetTime = 4;

    /// <summary>Metres between two frames beyond which the unit counts as newly seen.</summary>
    const float MaxStep = 10;

    public readonly SceneObject Unit = unit;
    public readonly HealthScript Health = unit.Get<HealthScript>()!;

    readonly UnitType type = TypeInfoScript.UnitTypeOf(unit);
    readonly Suspect? suspect = unit.Get<Suspect>();

    /// <summary>True for one of several who look alike, until the player knows whether it is the right one.</summary>
    public bool IsUnidentified => suspect is { IsKnown: false };

    /// <summary>The kind that the unit's mark shows: all who look alike bear the VIP's mark at first.</summary>
    public UnitType Type => IsUnidentified ? UnitType.VIP : type;

    /// <summary>When the unit first showed, in the picture or as a marker.</summary>
    public readonly float KnownSince = Time.Now;

    /// <summary>False while only a marker at the edge of the picture shows the way to the unit.</summary>
    public bool InView { get; private set; }

    public float InViewSince { get; private set; }

    /// <summary>Metres around the unit's middle that a blast would hurt.</summary>
    public readonly float Size = unit.Tag == "Building" ? unit.Get<Collider>()!.Bounds.Extents.Length() : 0.5f;

    /// <summary>The middle of the unit's body.</summary>
    public Vector3 Position { get; private set; } = Sight.MiddleOf(unit);

    /// <summary>Metres a second.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>Damage that is on its way to the unit.</summary>
    public float ExpectedDamage;

    /// <summary>When the last shot that is on its way to the unit strikes.</summary>
    public float LastExpectedHitTime;

    public bool IsVehicle => Unit.Tag == "Vehicle";

    /// <summary>True if the unit still stands when all shots on their way have struck.</summary>
    public bool NeedsMoreShots => Time.Now > LastExpectedHitTime || Health.m_Health > ExpectedDamage;

    float lostAt = -ForgetTime;

    /// <summary>True for some seconds after the unit has gone behind something.</summary>
    public bool IsLost => !InView && Time.Now - lostAt < ForgetTime;

    public void MarkLost()
    {
        InView = false;
        lostAt = Time.Now;
    }

    public void Update(Vector3 position, bool inView)
    {
        var isNew = inView != InView || Vector3.Distance(position, Position) > MaxStep;
        if (isNew)
        {
            Velocity = default;
            InViewSince = Time.Now;
        }
        else
        {
            var measuredSpeed = (position - Position) / MathF.Max(Time.SecondsPerFrame, Time.Delta);
            Velocity = Vector3.Lerp(Velocity, measuredSpeed, SpeedSmoothing);
        }

        Position = position;
        InView = inView;
    }
}
