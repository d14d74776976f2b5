namespace Kestrova.World;

/// The lamps of a town flicker and go out. What is left is the moon, and the thermal sight.
public sealed class PowerCut : Component
{
    const string Darkness = "PowerCut";

    /// Seconds of light and dark in turn.
    static readonly float[] flicker = [0.12f, 0.5f, 0.08f, 0.1f, 0.2f, 0.25f, 0.3f];

    [Message] public void Fail() => StartTask(GoOut());

    Steps GoOut()
    {
        var (lamps, isLit) = (Scene.GetAll<Glow>(), true);
        foreach (var pause in flicker)
        {
            isLit = !isLit;
            foreach (var lamp in lamps)
                if (isLit)
                    lamp.Play();
                else
                    lamp.Stop();
            yield return Seconds(pause);
        }
        LoadLightmap.Load(Darkness);
    }
}
