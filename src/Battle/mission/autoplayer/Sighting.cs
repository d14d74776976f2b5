namespace Kestrova;

/// What the automatic player knows of a unit: as much as the picture shows, or only where its marker points to.
sealed class Sighting(SceneObject unit)
{
    /// Share of a new impression in what he thinks of its speed, and seconds until he looks for it again where it hid.
    const float Impression = 0.15f, Forgets = 4;

    public readonly SceneObject Unit = unit;
    public readonly HealthScript Health = unit.Get<HealthScript>()!;
    readonly UnitType type = TypeInfoScript.UnitTypeOf(unit);
    readonly Suspect? suspect = unit.Get<Suspect>();

    /// One of several who look alike may be the right one until he knows better.
    public bool IsUnclear => suspect is { IsKnown: false };
    public UnitType Type => IsUnclear ? UnitType.VIP : type;

    /// When it first showed, in the picture or as a marker.
    public readonly float KnownSince = Time.Now;

    /// In the picture, and since when; else a marker at its edge shows the way.
    public bool InView { get; private set; }
    public float Since { get; private set; }

    /// Metres around its middle that a blast would hurt.
    public readonly float Size = unit.Tag == "Building" ? unit.Get<Collider>()!.Bounds.Extents.Length() : 0.5f;

    /// The middle of its body, and metres a second.
    public Vector3 Place { get; private set; } = Sight.MiddleOf(unit);
    public Vector3 Speed { get; private set; }

    /// Damage that is on its way to it, and when the last of it strikes.
    public float Expected, ExpectedAt;

    public bool IsVehicle => Unit.Tag == "Vehicle";

    /// Still stands when all shots on their way have struck.
    public bool NeedsMore => Time.Now > ExpectedAt || Health.m_Health > Expected;

    float lostAt = -Forgets;

    /// It stands behind something.
    public bool IsLost => !InView && Time.Now - lostAt < Forgets;

    public void Lose() => (InView, lostAt) = (false, Time.Now);

    public void Look(Vector3 place, bool inView)
    {
        var isNew = inView != InView || Vector3.Distance(place, Place) > 10;
        (Speed, Since) = isNew ? (default, Time.Now)
            : (Vector3.Lerp(Speed, (place - Place) / MathF.Max(Time.Frame, Time.Delta), Impression), Since);
        (Place, InView) = (place, inView);
    }
}
