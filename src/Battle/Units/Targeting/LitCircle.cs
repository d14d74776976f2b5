namespace Kestrova;

/// <summary>
/// A circle of light on the ground at night. Where there are such lights, soldiers of the player's side shoot only at what one of
/// them shows, or what is close enough to be heard.
/// </summary>
public sealed class LitCircle : Component
{
    /// <summary>Metres within which soldiers hear a unit.</summary>
    const float HearingRadius = 7;

    static readonly PerGame<List<LitCircle>> all = new();

    /// <summary>Metres.</summary>
    public float Radius = 13;

    /// <summary>The middle of the circle.</summary>
    public Vector3 Centre;

    protected override void OnCreated() => all.Value.Add(this);
    protected override void OnDestroyed() => all.Value.Remove(this);

    /// <summary>Whether the dark hides a unit from somebody at a place.</summary>
    public static bool IsHiddenInDark(SceneObject unit, Vector3 from)
    {
        if (all.Value.Count == 0 || Vector3.Distance(unit.Position, from) < HearingRadius)
            return false;

        return !IsLit(unit);
    }

    public static bool IsLit(SceneObject? unit) =>
        unit != null && all.Value.Exists(light => light.IsOnAndActive && Vector3.Distance(light.Centre, unit.Position) < light.Radius);
}
