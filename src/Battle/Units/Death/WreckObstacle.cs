namespace Kestrova;

/// <summary>
/// The wreck of a vehicle. It stays until the mission ends, or until there are too many newer ones. It lies apart from houses and other
/// wrecks: its own blast throws it aside, and a vehicle that drives into it later shoves it away.
/// </summary>
public sealed class WreckObstacle : Component
{
    const float CheckInterval = 0.4f;
    const float SlideDuration = 0.6f;
    const float SinkDuration = 5;

    /// <summary>Metres by which a boat sinks until nobody sees it any more.</summary>
    const float SinkDepth = 5;

    /// <summary>Metres by which hulls may reach into each other unseen.</summary>
    const float HullOverlap = 0.3f;

    /// <summary>Metres above the ground where a wall begins to count, as vehicles drive over kerbs.</summary>
    const float KerbHeight = 0.6f;

    /// <summary>Metres by which one hull may stand above the other on a slope.</summary>
    const float SlopeHeight = 2;

    /// <summary>Metres between the rings on which the wreck looks for room.</summary>
    const float RingSpacing = 0.8f;
    const int RingCount = 10;
    const int PlacesPerRing = 12;

    static readonly uint wallLayers = Layers.Mask("Default", "Building");
    static readonly uint hullLayers = Layers.Mask("TeamBarricade", "Bystander", "TeamAlly", "TeamEnemy");

    BoxCollider? hull;
    uint areas;

    bool IsAfloat => areas != Navigation.LandAreas;

    protected override void OnCreated() => hull = Get<BoxCollider>();

    protected override void OnEnabled()
    {
        areas = Navigation.LandAreas;
        hull?.On = true;
        Remains.AddWreck(Owner);
        Every(CheckInterval, MakeWay);
    }

    protected override void OnDisabled()
    {
        CancelCalls();
        StopTasks();
        Remains.RemoveWreck(Owner);
    }

    /// <summary>Moves the new wreck to a free place; the flash hides that. Where there is no room, older wrecks go.</summary>
    [Message] void OnSpawnedBy(SceneObject unit)
    {
        areas = unit.Get<NavAgent>()?.Areas ?? areas;
        if (hull is not { On: true } || HasRoomAt(Position))
            return;

        if (FindRoom(Position) is { } room)
            Owner.WarpTo(room);
        else
            foreach (var hit in FindOverlappingHulls(Position))
                if (hit.Object != Owner && hit.Object.Get<WreckObstacle>() != null)
                    hit.Object.Active = false;
    }

    void MakeWay()
    {
        if (hull is not { On: true } || !OverlapsHull(Position))
            return;

        if (FindRoom(Position) is { } room)
            Slide(room, SlideDuration);
        else if (IsAfloat)
            StartTask(Sink());
    }

    /// <summary>Lets a boat go under where others leave it no room.</summary>
    Steps Sink()
    {
        yield return Until(Slide(Position - new Vector3(0, SinkDepth, 0), SinkDuration));
        Owner.Active = false;
    }

    /// <summary>Slides the wreck to a place. It comes down late, as over an edge. Nothing collides with it on its way.</summary>
    public RunningTask Slide(Vector3 destination, float seconds) => StartTask(SlideTo(destination, seconds));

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

    /// <summary>Finds the nearest free place that suits the caller; null if there is none.</summary>
    public Vector3? FindRoom(Vector3 around, Predicate<Vector3>? suits = null)
    {
        for (var ring = 0; ring <= RingCount; ring++)
            for (var placeIndex = 0; placeIndex < (ring == 0 ? 1 : PlacesPerRing); placeIndex++)
            {
                var (sin, cos) = MathF.SinCos(placeIndex * MathF.Tau / PlacesPerRing);
                var position = around + new Vector3(sin, 0, cos) * (RingSpacing * ring);
                if (suits?.Invoke(position) != false && TrySnapToSurface(ref position) && HasRoomAt(position))
                    return position;
            }

        return null;
    }

    /// <summary>Sets the height of a position on land to that of the ground. False where the wreck can't lie: a boat needs water from bow to stern.</summary>
    bool TrySnapToSurface(ref Vector3 position)
    {
        if (!IsAfloat)
        {
            var isLand = Navigation.TryFindNearest(position, RingSpacing, out var ground);
            position.Y = ground.Y;
            return isLand;
        }

        var half = Owner.Forward * (hull?.Size.Z / 2 ?? 0);
        return Game.Current.Drawing.Ground is { } terrain && IsSea(position) && IsSea(position + half) && IsSea(position - half);

        bool IsSea(Vector3 position) => terrain.IsSeaAt(position.X, position.Z);
    }

    public bool HasRoomAt(Vector3 position) => hull is null || (!OverlapsHull(position) && !IsInWall(position));

    bool IsInWall(Vector3 position)
    {
        foreach (var hit in Physics.Overlap(
            position + hull!.Centre + new Vector3(0, KerbHeight / 2, 0), hull.Size - new Vector3(HullOverlap, KerbHeight, HullOverlap), Heading, wallLayers))
            if (!hit.Collider.IsTrigger)
                return true;

        return false;
    }

    bool OverlapsHull(Vector3 position)
    {
        foreach (var hit in FindOverlappingHulls(position))
            if (hit.Object != Owner && (hit.Object.Get<WreckObstacle>() != null || IsLivingVehicle(hit.Object)))
                return true;

        return false;
    }

    static bool IsLivingVehicle(SceneObject unit) => unit.Tag == "Vehicle" && unit.Get<HealthScript>() is { m_Dead: false };

    Hits FindOverlappingHulls(Vector3 position) =>
        Physics.Overlap(position + hull!.Centre, hull.Size + new Vector3(-HullOverlap, SlopeHeight, -HullOverlap), Heading, hullLayers);

    Quaternion Heading => Turn.Yaw(Turn.YawOf(Rotation));
}
