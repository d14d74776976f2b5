using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>What only landscapes need: the menu's hangar doesn't wait for it.</summary>
sealed class LandscapeTools : IDisposable
{
    public readonly ModelShader NormalShader;
    public readonly ModelShader ThermalShader;
    public readonly GroundLayer Land;
    public readonly ParticleLayer Particles;

    public LandscapeTools(GL gl)
    {
        NormalShader = new(gl, "model.vert", "model.frag");
        ThermalShader = new(gl, "model.vert", "model.frag", "THERMAL");
        Land = new(gl);
        Particles = new(gl);
    }

    public void Dispose()
    {
        foreach (var part in new IDisposable[] { NormalShader, ThermalShader, Land, Particles })
            part.Dispose();
    }
}
