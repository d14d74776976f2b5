using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// Brings a camera's picture into the window: smooth edges, dark corners, and all that makes a thermal picture.
sealed class FinalPass(GL gl) : IDisposable
{
    [Flags]
    enum Looks { None = 0, Thermal = 1, Smooth = 2, Disturbed = 4, Glow = 8 }

    const int BlurShare = 8;

    readonly Dictionary<Looks, Shader> shaders = [];
    readonly Shader warmth = new(gl, "picture.vert", "blur.frag"), glow = new(gl, "picture.vert", "blur.frag", "GLOW");
    readonly Texture noise = new(gl, 256, 256, Noise.Grain(256), Sampling.Repeats | Sampling.Blocky);
    readonly uint nothing = gl.GenVertexArray();
    Target? blurred;

    public void Draw(Film film, Camera camera, Atmosphere air, float time, Action bindTarget)
    {
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
        gl.BindVertexArray(nothing);
        film.Picture.Picture!.Bind(Slot.Picture);
        film.PictureBefore.Picture!.Bind(Slot.PictureBefore);
        noise.Bind(Slot.Noise);
        var looks = LooksOf(film, camera, air);
        if ((looks & (Looks.Thermal | Looks.Glow)) != 0)
            Blur(film, looks);

        bindTarget();
        var shader = ShaderOf(looks);
        shader.Use();
        shader.Set("moment", time % 1);
        shader.Set("disturbance", camera.Disturbance);
        shader.Set("gain", air.ThermalGain);
        if (film.Moved is var (xy, by))
        {
            shader.Set("moved", xy);
            shader.Set("movedBy", by);
        }
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    static Looks LooksOf(Film film, Camera camera, Atmosphere air) =>
        (camera.Thermal ? Looks.Thermal : air.IsHangar ? Looks.Glow : 0)
        | (camera.Disturbance > 0 ? Looks.Disturbed : film.Moved != null ? Looks.Smooth : 0);

    void Blur(Film film, Looks looks)
    {
        var (width, height) = (Math.Max(1, film.Width / BlurShare), Math.Max(1, film.Height / BlurShare));
        if (blurred?.Width != width || blurred.Height != height)
        {
            blurred?.Dispose();
            blurred = new(gl, width, height, deep: false);
        }
        blurred.Bind();
        var shader = looks.HasFlag(Looks.Thermal) ? warmth : glow;
        shader.Use();
        shader.Set("dot1", new Vector2(1f / film.Width, 1f / film.Height));
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        blurred.Picture!.Bind(Slot.Blurred);
    }

    Shader ShaderOf(Looks looks)
    {
        if (!shaders.TryGetValue(looks, out var shader))
            shaders[looks] = shader = new(gl, "picture.vert", looks.HasFlag(Looks.Thermal) ? "thermal.frag" : "final.frag",
                [.. new[] { Looks.Smooth, Looks.Disturbed, Looks.Glow }.Where(l => looks.HasFlag(l))
                    .Select(l => l.ToString().ToUpperInvariant())]);
        return shader;
    }

    public void Dispose()
    {
        foreach (var shader in shaders.Values.Append(warmth).Append(glow))
            shader.Dispose();
        noise.Dispose();
        blurred?.Dispose();
    }
}
