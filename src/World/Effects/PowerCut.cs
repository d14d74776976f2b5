namespace Kestrova.World;

/// The lamps and windows of a town flicker and go out. What is left is the moon, and the thermal sight.
public sealed class PowerCut : Component
{
    /// The name of all that shines with the town's power.
    public const string Light = "Light";

    const string Darkness = "PowerCut";

    /// Seconds of dark and light in turn.
    static readonly float[] flicker = [0.12f, 0.5f, 0.08f, 0.1f, 0.2f, 0.25f, 0.3f];

    [Message] public void Fail() => StartTask(GoOut());

    Steps GoOut()
    {
        var lights = Scene.ActiveObjects.Where(o => o.Name == Light).ToList();
        foreach (var pause in flicker)
        {
            lights.RemoveAll(light => light.IsGone);
            lights.ForEach(light => light.Active = !light.Active);
            yield return Seconds(pause);
        }
        LoadLightmap.Load(Darkness);
    }
}
