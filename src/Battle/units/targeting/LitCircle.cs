namespace Kestrova;

/// A circle of light on the ground at night. Where there are such lights, soldiers of the player's side shoot only at what one of
/// them shows, or what is close enough to be heard.
public sealed class LitCircle : Component
{
    /// Metres within which soldiers hear a unit.
    const float Close = 7;

    static readonly PerGame<List<LitCircle>> all = new();

    /// Metres around its middle.
    public float Radius = 13;

    /// The middle of its circle.
    public Vector3 Aim;

    protected override void OnCreated() => all.Value.Add(this);
    protected override void OnDestroyed() => all.Value.Remove(this);

    /// Whether the dark hides a unit from somebody at a place.
    public static bool Hides(SceneObject unit, Vector3 from)
    {
        if (all.Value.Count == 0 || Vector3.Distance(unit.Position, from) < Close)
            return false;
        return !Shows(unit);
    }

    public static bool Shows(SceneObject? unit) =>
        unit != null && all.Value.Exists(light => light.IsRunning && Vector3.Distance(light.Aim, unit.Position) < light.Radius);
}
