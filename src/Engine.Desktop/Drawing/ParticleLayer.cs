using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Fire, smoke, dust and light, from back to front in one call.</summary>
sealed class ParticleLayer(GL gl) : IDisposable
{
    /// <summary>Old smoke is wide, takes long to draw and shows next to nothing: it isn't drawn from this opacity down.</summary>
    const float MinAlpha = 0.05f;

    /// <summary>A sprite is transparent beyond this share of its square.</summary>
    const float FilledShare = 0.9f;

    readonly Shader normalShader = new(gl, "particle.vert", "particle.frag");
    readonly Shader thermalShader = new(gl, "particle.vert", "particle.frag", "THERMAL");
    readonly InstancedSquare sprite = new(gl, quads: 1, -FilledShare, FilledShare, attributeCount: 4);
    readonly Texture sheet = new(gl, SpriteSheet.Size, SpriteSheet.Size, SpriteSheet.Make());
    readonly List<Particle> shown = [];

    public void Draw(List<Particle> particles, in Frustum frustum, bool thermal)
    {
        shown.Clear();
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(particles))
            if (particle.Alpha > MinAlpha && frustum.Sees(particle.Position, particle.Size * 1.2f + particle.BeamStartToEnd.Length()))
                shown.Add(particle with { Alpha = (particle.Alpha - MinAlpha) / (1 - MinAlpha) });

        if (shown.Count == 0)
            return;

        Sort(CollectionsMarshal.AsSpan(shown), frustum);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthMask(false);
        sheet.Bind(TextureSlot.Sprites);
        (thermal ? thermalShader : normalShader).Use();
        sprite.Draw(shown);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>Draws a puff of no size, so that the driver builds the shader.</summary>
    public void WarmUp(bool thermal) => Draw([new() { Alpha = 1 }], Frustum.Everything, thermal);

    /// <summary>Light and heat come a little forward, or soot would hide the fire.</summary>
    static void Sort(Span<Particle> particles, in Frustum frustum)
    {
        foreach (ref var p in particles)
            p.Depth = Vector3.Dot(p.Position - frustum.Eye, frustum.Forward) - p.Glow * 3 - MathF.Min(1.5f, p.Heat) * p.Size * 1.6f;

        particles.Sort(static (a, b) => b.Depth.CompareTo(a.Depth));
    }

    public void Dispose()
    {
        normalShader.Dispose();
        thermalShader.Dispose();
        sheet.Dispose();
    }
}
