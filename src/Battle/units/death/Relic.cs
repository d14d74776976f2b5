namespace Kestrova;

/// What is left of a vehicle stays on the field until the mission ends, or until there are too many newer ones. It lies apart
/// from houses and other wrecks: its own blast throws it aside, and whoever drives into it later shoves it out of his way.
public sealed class Relic : Component
{
    /// Seconds: how often it looks whether somebody drives into it, and how long it slides then.
    const float Rhythm = 0.4f, Slides = 0.6f;

    /// Seconds, and how deep nobody sees it any more.
    const float Sinks = 5, Deep = 5;

    /// Metres by which hulls may reach into each other unseen; from the ground to where a wall counts, as vehicles drive over
    /// kerbs; and by how much one hull may stand above the other on a slope.
    const float Grazes = 0.3f, Kerb = 0.6f, Slope = 2;

    /// Metres from one ring to the next in which it looks for room, and how many directions there are.
    const float Wider = 0.8f;
    const int Rings = 10, Directions = 12;

    static readonly uint walls = Layers.Mask("Default", "Building"), hulls = Layers.Mask("TeamBarricade", "Bystander", "TeamAlly", "TeamEnemy");

    BoxCollider? hull;
    uint areas;

    bool IsAfloat => areas != Navigation.AllAreas;

    protected override void OnCreated() => hull = Get<BoxCollider>();

    protected override void OnEnabled()
    {
        areas = Navigation.AllAreas;
        hull?.On = true;
        Remains.Keep(Owner);
        Every(Rhythm, nameof(MakeWay), Rhythm);
    }

    protected override void OnDisabled()
    {
        CancelCalls();
        StopTasks();
        Remains.Forget(Owner);
    }

    /// Nobody sees it move in the flash. Where there is no room the older ones go.
    [Message] void OnSpawnedBy(SceneObject unit)
    {
        areas = unit.Get<NavAgent>()?.Areas ?? areas;
        if (hull is not { On: true } || HasRoomAt(Position))
            return;
        if (FindRoom(Position) is { } room)
            Owner.WarpTo(room);
        else
            foreach (var hit in Others(Position))
                if (hit.Object != Owner && hit.Object.Get<Relic>() != null)
                    hit.Object.Active = false;
    }

    void MakeWay()
    {
        if (hull is not { On: true } || !IsInOther(Position))
            return;
        if (FindRoom(Position) is { } room)
            Slide(room, Slides);
        else if (IsAfloat)
            StartTask(Sink());
    }

    /// Where boats lie side by side it goes under.
    Steps Sink()
    {
        yield return Until(Slide(Position - new Vector3(0, Deep, 0), Sinks));
        Owner.Active = false;
    }

    /// Over the edge, where there is one. Nobody has to mind it on its way.
    public RunningTask Slide(Vector3 to, float seconds) => StartTask(SlideTo(to, seconds));

    Steps SlideTo(Vector3 to, float seconds)
    {
        hull?.On = false;
        var from = Position;
        for (var time = 0f; time < seconds; time += Time.Delta)
        {
            var share = time / seconds;
            Position = Vector3.Lerp(from, to, Ease.InOut(share)) with { Y = float.Lerp(from.Y, to.Y, share * share * share) };
            yield return NextFrame;
        }
        Position = to;
        hull?.On = true;
    }

    /// The nearest place around there in which it lies in nothing else, or none.
    public Vector3? FindRoom(Vector3 around, Predicate<Vector3>? suits = null)
    {
        for (var ring = 0; ring <= Rings; ring++)
            for (var corner = 0; corner < (ring == 0 ? 1 : Directions); corner++)
            {
                var (sin, cos) = MathF.SinCos(corner * MathF.Tau / Directions);
                var place = around + new Vector3(sin, 0, cos) * (Wider * ring);
                if (suits?.Invoke(place) != false && IsOpen(ref place) && HasRoomAt(place))
                    return place;
            }
        return null;
    }

    /// On land it lies on the ground, and boats as deep as before, with bow and stern in the water.
    bool IsOpen(ref Vector3 place)
    {
        if (!IsAfloat)
        {
            var isLand = Navigation.Nearest(place, Wider, out var ground);
            place.Y = ground.Y;
            return isLand;
        }
        var half = Owner.Forward * (hull?.Size.Z / 2 ?? 0);
        return Game.Current.Drawing.Ground is { } sea && IsSea(place) && IsSea(place + half) && IsSea(place - half);

        bool IsSea(Vector3 at) => sea.IsSeaAt(at.X, at.Z);
    }

    public bool HasRoomAt(Vector3 place) => hull is null || !IsInOther(place) && !IsInWall(place);

    bool IsInWall(Vector3 place)
    {
        foreach (var hit in Physics.Overlap(
            place + hull!.Centre + new Vector3(0, Kerb / 2, 0), hull.Size - new Vector3(Grazes, Kerb, Grazes), Heading, walls))
            if (!hit.Collider.IsTrigger)
                return true;
        return false;
    }

    bool IsInOther(Vector3 place)
    {
        foreach (var hit in Others(place))
            if (hit.Object != Owner && (hit.Object.Get<Relic>() != null || hit.Object.Tag == "Vehicle" && hit.Object.Get<HealthScript>() is { m_Dead: false }))
                return true;
        return false;
    }

    Hits Others(Vector3 place) =>
        Physics.Overlap(place + hull!.Centre, hull.Size + new Vector3(-Grazes, Slope, -Grazes), Heading, hulls);

    Quaternion Heading => Turn.Yaw(Turn.YawOf(Rotation));
}
