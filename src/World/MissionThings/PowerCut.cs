namespace Kestrova.World;

/// <summary>The lamps and windows of a town flicker and go out. What is left is the moon, and the thermal sight.</summary>
public sealed class PowerCut : Component
{
    /// <summary>Objects with this name go out with the town's power.</summary>
    public const string LightName = "Light";

    /// <summary>The lightmap for the time after the power cut.</summary>
    public string Darkness = "PowerCut";

    /// <summary>The power was out before the mission began.</summary>
    public bool IsOut;

    /// <summary>The thermal view shows who is there, but not on whose side.</summary>
    public bool HidesMarks;

    /// <summary>Seconds of dark and light in turn before a street stays dark.</summary>
    static readonly float[] flicker = [0.12f, 0.2f, 0.08f, 0.1f];

    /// <summary>Seconds from one street to the next.</summary>
    const float StreetInterval = 0.5f;

    /// <summary>Metres from one street to the next.</summary>
    const float StreetSpacing = 24;

    protected override void OnStarted()
    {
        if (!IsOut)
            return;

        SwitchOff(Lights);
        DarkenTown();
    }

    static IEnumerable<SceneObject> Lights => Scene.ActiveObjects.Where(o => o.Name == LightName);

    void DarkenTown()
    {
        LoadLightmap.Load(Darkness);
        if (MissionManagerScript.Instance is { } mission)
        {
            mission.IsDark = true;
            mission.HasNoMarks = HidesMarks;
        }
    }

    [Message] public void Fail() => StartTask(GoOut());

    /// <summary>Switches off one street after the other, the nearest last.</summary>
    Steps GoOut()
    {
        var streets = Lights
            .GroupBy(light => (int)(Vector3.Distance(light.Position, Position) / StreetSpacing)).OrderByDescending(street => street.Key).ToList();
        foreach (var street in streets)
        {
            foreach (var interval in flicker)
            {
                Toggle(street);
                yield return Seconds(interval);
            }

            SwitchOff(street);
            yield return Seconds(StreetInterval);
        }

        DarkenTown();
    }

    static void Toggle(IEnumerable<SceneObject> lights)
    {
        foreach (var light in lights)
            if (!light.IsGone)
                light.Active = !light.Active;
    }

    static void SwitchOff(IEnumerable<SceneObject> lights)
    {
        foreach (var light in lights)
            if (!light.IsGone)
                light.Active = false;
    }
}
