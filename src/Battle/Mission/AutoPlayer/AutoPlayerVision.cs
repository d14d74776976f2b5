namespace Kestrova;

/// <summary>Finds the units that the screen shows.</summary>
sealed class AutoPlayerVision
{
    /// <summary>Pixels at the edge of the window in which nobody is recognised.</summary>
    const float Margin = 24;

    readonly Dictionary<SceneObject, Sighting> sightings = [];

    /// <summary>True while a herd passes that hasn't noticed anybody.</summary>
    public bool SeesSleepers { get; private set; }

    /// <summary>The sirens of the mission. A shot sets one off.</summary>
    public readonly List<Siren> Sirens = Scene.GetAll<Siren>();

    public readonly List<FallingHazard> FallingHazards = Scene.GetAll<FallingHazard>();

    public readonly List<Sighting> Enemies = [];

    /// <summary>Includes buildings that can be destroyed.</summary>
    public readonly List<Sighting> Friends = [];

    /// <summary>Where units are that can't be seen, but leave footprints in the snow.</summary>
    public readonly List<Vector3> Tracks = [];

    public void Update(Camera camera)
    {
        Enemies.Clear();
        Friends.Clear();
        Tracks.Clear();
        SeesSleepers = false;
        foreach (var building in Scene.GetTagged("Building"))
            if (!building.IsGone && building.Get<HealthScript>() is { m_Dead: false })
                Friends.Add(GetSighting(building));

        foreach (var kind in UnitTags.All)
            foreach (var unit in Scene.GetTagged(kind))
                if (!unit.IsGone && unit.ActiveInScene)
                    UpdateUnit(unit, camera);
    }

    void UpdateUnit(SceneObject unit, Camera camera)
    {
        var isEnemy = MissionManagerScript.IsEnemy(unit);
        if (isEnemy && unit.Get<UnitStealth>() is { Enabled: true } && IsInPicture(camera.ToScreen(unit.Position)))
            Tracks.Add(unit.Position);   // only ghosts leave footprints

        if ((!isEnemy && !MissionManagerScript.IsAlly(unit)) || unit.Get<HealthScript>() is not { m_Dead: false }
            || unit.Get<IStealth>() is { Enabled: true }   // not found yet
            || !MissionManagerScript.TransformWithinLevelConstraint(unit))   // the player can't look there
        {
            sightings.Remove(unit);
            return;
        }

        if (unit.Get<Sleepwalker>() is { IsAsleep: true })
        {
            SeesSleepers = true;
            return;
        }

        var position = Sight.MiddleOf(unit);
        var isInPicture = IsInPicture(camera.ToScreen(position));
        if (!isInPicture && unit.Get<UIUnitScript>()?.m_IdentMarker is { m_UnitECMZone: true })   // no marker tells where it is
        {
            sightings.Remove(unit);
            return;
        }

        var sighting = GetSighting(unit);
        if (isInPicture && camera.IsViewBlocked(position))
            sighting.MarkLost();
        else
            sighting.Update(position, isInPicture);

        if (!sighting.IsLost)
            (isEnemy ? Enemies : Friends).Add(sighting);
    }

    Sighting GetSighting(SceneObject unit)
    {
        if (!sightings.TryGetValue(unit, out var sighting))
        {
            sighting = new(unit);
            sightings[unit] = sighting;
        }

        return sighting;
    }

    static bool IsInPicture(Vector3 point) =>
        point.Z > 0 && point.X > Margin && point.X < Screen.Width - Margin && point.Y > Margin && point.Y < Screen.Height - Margin;
}
