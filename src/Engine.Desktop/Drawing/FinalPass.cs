using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Brings a camera's picture into the window: smooth edges, dark corners, and all that makes a thermal picture.</summary>
sealed class FinalPass(GL gl, uint window) : IDisposable
{
    /// <summary>Each but the first two is also a variant of the shaders.</summary>
    [Flags]
    public enum Looks { None = 0, Thermal = 1, Smooth = 2, Disturbed = 4, Glow = 8, Blurred = 16, Fringes = 32, Lines = 64, Enlarged = 128, Night = 256 }

    const int ReductionFactor = 8;

    readonly Dictionary<Looks, Shader> shaders = [];
    readonly Shader shrink = new(gl, "picture.vert", "blur.frag");
    readonly Shader shrinkGlow = new(gl, "picture.vert", "blur.frag", "GLOW");
    readonly Shader soften = new(gl, "picture.vert", "soften.frag");
    readonly Texture noise = new(gl, 256, 256, Noise.Grain(256), Sampling.Repeats | Sampling.Blocky);
    readonly uint nothing = gl.GenVertexArray();
    Target? small;
    Target? smallAside;

    /// <summary>A film to bring into the window, and how. <paramref name="At"/> is the lower left corner of its part.</summary>
    public readonly record struct Shot(Film Film, Looks Looks, Vector2 At, Vector2 Gain, float Disturbance, float Time);

    public static Shot Plan(Film film, Camera camera, in Moment moment, Vector2 position) => new(film,
        LooksOf(film, camera, moment.Drawing.Atmosphere), position, moment.Drawing.Atmosphere.ThermalGain, camera.Disturbance, moment.Time);

    public void Draw(in Shot shot)
    {
        var film = shot.Film;
        var looks = shot.Looks;
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
        gl.BindVertexArray(nothing);
        film.Picture.Picture!.Bind(Slot.Picture);
        noise.Bind(Slot.Noise);
        if ((looks & (Looks.Thermal | Looks.Glow | Looks.Blurred)) != 0)
            Shrink(film, looks);

        film.PictureBefore.Picture!.Bind(Slot.PictureBefore);

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, window);
        gl.Viewport((int)shot.At.X, (int)shot.At.Y, (uint)film.Width, (uint)film.Height);
        var shader = ShaderOf(looks);
        shader.Use();
        shader.Set("moment", shot.Time % 1);
        shader.Set("disturbance", shot.Disturbance);
        shader.Set("gain", shot.Gain);
        if (film.Movement is { } movement)
        {
            shader.Set("moved", movement.XY);
            shader.Set("movedBy", movement.By);
            shader.Set("shift", film.Shift);
            shader.Set("pixels", new Vector2(film.Picture.Width, film.Picture.Height));
        }

        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    /// <summary>Draws the film as it looks in both views: at rest, after a cut and after a hit.</summary>
    public void Rehearse(Film film, Camera camera, in Moment moment)
    {
        var effects = camera.Effects & ~PictureEffects.Blur | PictureEffects.ScanLines;
        foreach (var thermal in new[] { false, true })
            foreach (var motion in new[] { Smooth(film), Looks.None, Looks.Disturbed })
                Draw(Plan(film, camera, moment, default) with { Looks = motion | LooksOf(effects, thermal, moment.Drawing.Atmosphere) });
    }

    static Looks If(bool isOn, Looks look) => isOn ? look : Looks.None;

    static Looks Smooth(Film film) => Looks.Smooth | If(film.Picture.Width < film.Width, Looks.Enlarged);

    static Looks LooksOf(Film film, Camera camera, Atmosphere air) =>
        (camera.Disturbance > 0 ? Looks.Disturbed : If(film.Movement != null, Smooth(film))) | LooksOf(camera.Effects, camera.Thermal, air);

    static Looks LooksOf(PictureEffects effects, bool thermal, Atmosphere air)
    {
        bool Has(PictureEffects effect) => (effects & effect) != 0;
        return If(Has(PictureEffects.Blur), Looks.Blurred) | (thermal
            ? Looks.Thermal | If(Has(PictureEffects.ScanLines), Looks.Lines)
            : If(air.IsHangar || Has(PictureEffects.Bloom), Looks.Glow) | If(Has(PictureEffects.Fringes), Looks.Fringes)
                | If(Has(PictureEffects.NightGlass), Looks.Night));
    }

    /// <summary>A small soft copy of the picture, or only of what glows in it.</summary>
    void Shrink(Film film, Looks looks)
    {
        var width = Math.Max(1, film.Width / ReductionFactor);
        var height = Math.Max(1, film.Height / ReductionFactor);
        if (small?.Width != width || small.Height != height)
        {
            small?.Dispose();
            smallAside?.Dispose();
            small = new(gl, width, height, deep: false);
            smallAside = new(gl, width, height, deep: false);
        }

        small.Bind();
        var shader = looks.HasFlag(Looks.Glow) && !looks.HasFlag(Looks.Blurred) ? shrinkGlow : shrink;
        shader.Use();
        shader.Set("dot1", new Vector2(1f / film.Width, 1f / film.Height));
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        if (looks.HasFlag(Looks.Blurred))
        {
            soften.Use();
            Soften(small, smallAside!, new(0.25f / width, 0));
            Soften(smallAside!, small, new(0, 0.25f / height));
            film.Picture.Picture!.Bind(Slot.Picture);
        }

        small.Picture!.Bind(Slot.Blurred);
    }

    void Soften(Target from, Target to, Vector2 stride)
    {
        to.Bind();
        from.Picture!.Bind(Slot.Picture);
        soften.Set("stride", stride);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    Shader ShaderOf(Looks looks)
    {
        if (!shaders.TryGetValue(looks, out var shader))
        {
            shader = new(gl, "picture.vert", looks.HasFlag(Looks.Thermal) ? "thermal.frag" : "final.frag",
                [.. Enum.GetValues<Looks>().Skip(2).Where(l => looks.HasFlag(l)).Select(l => l.ToString().ToUpperInvariant())]);
            shaders[looks] = shader;
        }

        return shader;
    }

    public void Dispose()
    {
        foreach (var shader in shaders.Values.Append(shrink).Append(shrinkGlow).Append(soften))
            shader.Dispose();

        noise.Dispose();
        small?.Dispose();
        smallAside?.Dispose();
        gl.DeleteVertexArray(nothing);
    }
}
