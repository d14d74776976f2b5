using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>What only landscapes need: the menu's hangar doesn't wait for it.</summary>
sealed class LandscapeTools : IDisposable
{
    public readonly ModelShader Seen;
    public readonly ModelShader Warm;
    public readonly GroundLayer Land;
    public readonly ParticleLayer Fires;

    public LandscapeTools(GL gl)
    {
        Seen = new(gl, "model.vert", "model.frag");
        Warm = new(gl, "model.vert", "model.frag", "THERMAL");
        Land = new(gl);
        Fires = new(gl);
    }

    public void Dispose()
    {
        foreach (var part in new IDisposable[] { Seen, Warm, Land, Fires })
            part.Dispose();
    }
}
