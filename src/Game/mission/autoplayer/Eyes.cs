namespace Kestrova;

/// Finds the units that the screen shows.
sealed class Eyes
{
    /// Pixels at the edge of the window in which nobody is recognised.
    const float Margin = 24;
    static readonly uint hides = Layers.Mask("Building", "Ground");
    static readonly string[] kinds = ["Soldier", "Vehicle", "civilian"];

    readonly Dictionary<SceneObject, Sighting> known = [];

    public readonly List<Sighting> Enemies = [], Friends = [];

    public void Look(Camera camera)
    {
        Enemies.Clear();
        Friends.Clear();
        foreach (var kind in kinds)
            foreach (var unit in Scene.Tagged(kind))
                if (!unit.IsGone && unit.ActiveInScene)
                    Look(unit, camera);
    }

    void Look(SceneObject unit, Camera camera)
    {
        var isEnemy = MissionManagerScript.IsEnemy(unit);
        if (!isEnemy && !MissionManagerScript.IsAlly(unit) || unit.Get<HealthScript>() is not { m_Dead: false }
            || unit.Get<IStealth>() is { Enabled: true } || !MissionManagerScript.TransformWithinLevelConstraint(unit))
        {
            known.Remove(unit);
            return;
        }
        if (!known.TryGetValue(unit, out var sighting))
            known[unit] = sighting = new(unit);
        var place = Sight.MiddleOf(unit);
        var isInPicture = IsInPicture(camera.ToScreen(place));
        if (isInPicture && Physics.Ray(place, camera.Position - place, Vector3.Distance(camera.Position, place), hides))
            sighting.Lose();
        else
            sighting.Look(place, isInPicture);
        if (!sighting.IsLost)
            (isEnemy ? Enemies : Friends).Add(sighting);
    }

    static bool IsInPicture(Vector3 at) =>
        at.Z > 0 && at.X > Margin && at.X < Screen.Width - Margin && at.Y > Margin && at.Y < Screen.Height - Margin;
}
