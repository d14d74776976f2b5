using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// What only landscapes need: the menu's hangar doesn't wait for it.
sealed class LandscapeTools : IDisposable
{
    public readonly ModelShader Seen, Warm;
    public readonly GroundLayer Land;
    public readonly ParticleLayer Fires;

    public LandscapeTools(GL gl)
    {
        Seen = new(gl, "model.vert", "model.frag");
        Warm = new(gl, "model.vert", "model.frag", "THERMAL");
        (Land, Fires) = (new(gl), new(gl));
    }

    public void Dispose()
    {
        foreach (var part in new IDisposable[] { Seen, Warm, Land, Fires })
            part.Dispose();
    }
}
