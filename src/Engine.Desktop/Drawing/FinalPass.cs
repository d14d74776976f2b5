using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Brings a camera's picture into the window: smooth edges, dark corners, and all that makes a thermal picture.</summary>
sealed class FinalPass(GL gl, uint framebuffer) : IDisposable
{
    /// <summary>The shaders know each but the first two by its name in capitals.</summary>
    [Flags]
    public enum Variants { None = 0, Thermal = 1, Smooth = 2, Disturbed = 4, Glow = 8, Blurred = 16, Fringes = 32, Lines = 64, Enlarged = 128, Night = 256 }

    const int ReductionFactor = 8;

    readonly Dictionary<Variants, Shader> shaders = [];
    readonly Shader shrinkShader = new(gl, "picture.vert", "shrink.frag");
    readonly Shader shrinkGlowShader = new(gl, "picture.vert", "shrink.frag", "GLOW");
    readonly Shader blurShader = new(gl, "picture.vert", "blur.frag");
    readonly Texture noise = new(gl, 256, 256, Noise.Grain(256), Sampling.Repeats | Sampling.Nearest);
    readonly uint emptyVertexArray = gl.GenVertexArray();
    RenderTarget? blurredTarget;
    RenderTarget? blurScratch;

    /// <summary>A camera's pictures to bring into the window, and how. <paramref name="At"/> is the lower left corner of its part.</summary>
    public readonly record struct PassInput(CameraRenderTargets Targets, Variants Variants, Vector2 At, Vector2 Gain, float Disturbance, float Time);

    public static PassInput Plan(CameraRenderTargets targets, Camera camera, in InterpolatedScene scene, Vector2 position) => new(targets,
        GetVariants(targets, camera, scene.Drawing.Atmosphere), position, scene.Drawing.Atmosphere.ThermalGain, camera.Disturbance, scene.Time);

    public void Draw(in PassInput pass)
    {
        var targets = pass.Targets;
        var variants = pass.Variants;
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
        gl.BindVertexArray(emptyVertexArray);
        targets.Current.Picture!.Bind(TextureSlot.Picture);
        noise.Bind(TextureSlot.Noise);
        if ((variants & (Variants.Thermal | Variants.Glow | Variants.Blurred)) != 0)
            Shrink(targets, variants);

        targets.Previous.Picture!.Bind(TextureSlot.PictureBefore);

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.Viewport((int)pass.At.X, (int)pass.At.Y, (uint)targets.Width, (uint)targets.Height);
        var shader = GetShader(variants);
        shader.Use();
        shader.Set("moment", pass.Time % 1);
        shader.Set("disturbance", pass.Disturbance);
        shader.Set("gain", pass.Gain);
        if (targets.CurrentToPreviousTransform is { } movement)
        {
            shader.Set("moved", new Vector4(movement.M11, movement.M12, movement.M21, movement.M22));
            shader.Set("movedBy", movement.Translation);
            shader.Set("shift", targets.Jitter);
            shader.Set("pixels", new Vector2(targets.Current.Width, targets.Current.Height));
        }

        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    /// <summary>Draws the pictures in every way that a battle shows them, so that the driver builds the shaders: in both views, at rest, after a cut and after a hit.</summary>
    public void WarmUp(CameraRenderTargets targets, Camera camera, in InterpolatedScene scene)
    {
        var effects = camera.Effects & ~PictureEffects.Blur | PictureEffects.ScanLines;
        foreach (var thermal in new[] { false, true })
            foreach (var motion in new[] { GetSmoothing(targets), Variants.None, Variants.Disturbed })
                Draw(Plan(targets, camera, scene, default) with { Variants = motion | GetVariants(effects, thermal, scene.Drawing.Atmosphere) });
    }

    static Variants If(bool isOn, Variants variant) => isOn ? variant : Variants.None;

    static Variants GetSmoothing(CameraRenderTargets targets) => Variants.Smooth | If(targets.Current.Width < targets.Width, Variants.Enlarged);

    static Variants GetVariants(CameraRenderTargets targets, Camera camera, Atmosphere air)
    {
        var motion = camera.Disturbance > 0 ? Variants.Disturbed : If(targets.CurrentToPreviousTransform != null, GetSmoothing(targets));
        return motion | GetVariants(camera.Effects, camera.Thermal, air);
    }

    static Variants GetVariants(PictureEffects effects, bool thermal, Atmosphere air)
    {
        bool Has(PictureEffects effect) => (effects & effect) != 0;
        var blur = If(Has(PictureEffects.Blur), Variants.Blurred);
        if (thermal)
            return blur | Variants.Thermal | If(Has(PictureEffects.ScanLines), Variants.Lines);

        return blur | If(air.IsHangar || Has(PictureEffects.Bloom), Variants.Glow) | If(Has(PictureEffects.ChromaticAberration), Variants.Fringes)
            | If(Has(PictureEffects.NightVision), Variants.Night);
    }

    /// <summary>Makes a small soft copy of the picture, or only of what glows in it.</summary>
    void Shrink(CameraRenderTargets targets, Variants variants)
    {
        var width = Math.Max(1, targets.Width / ReductionFactor);
        var height = Math.Max(1, targets.Height / ReductionFactor);
        if (blurredTarget?.Width != width || blurredTarget.Height != height)
        {
            blurredTarget?.Dispose();
            blurScratch?.Dispose();
            blurredTarget = new(gl, width, height, hasDepth: false);
            blurScratch = new(gl, width, height, hasDepth: false);
        }

        blurredTarget.Bind();
        var shader = variants.HasFlag(Variants.Glow) && !variants.HasFlag(Variants.Blurred) ? shrinkGlowShader : shrinkShader;
        shader.Use();
        shader.Set("pixelSize", new Vector2(1f / targets.Width, 1f / targets.Height));
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        if (variants.HasFlag(Variants.Blurred))
        {
            blurShader.Use();
            Blur(blurredTarget, blurScratch!, new(0.25f / width, 0));
            Blur(blurScratch!, blurredTarget, new(0, 0.25f / height));
            targets.Current.Picture!.Bind(TextureSlot.Picture);
        }

        blurredTarget.Picture!.Bind(TextureSlot.Blurred);
    }

    void Blur(RenderTarget from, RenderTarget to, Vector2 stride)
    {
        to.Bind();
        from.Picture!.Bind(TextureSlot.Picture);
        blurShader.Set("stride", stride);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    Shader GetShader(Variants variants)
    {
        if (!shaders.TryGetValue(variants, out var shader))
        {
            shader = new(gl, "picture.vert", variants.HasFlag(Variants.Thermal) ? "thermal.frag" : "final.frag",
                [.. Enum.GetValues<Variants>().Skip(2).Where(variant => variants.HasFlag(variant)).Select(variant => variant.ToString().ToUpperInvariant())]);
            shaders[variants] = shader;
        }

        return shader;
    }

    public void Dispose()
    {
        foreach (var shader in shaders.Values.Append(shrinkShader).Append(shrinkGlowShader).Append(blurShader))
            shader.Dispose();

        noise.Dispose();
        blurredTarget?.Dispose();
        blurScratch?.Dispose();
        gl.DeleteVertexArray(emptyVertexArray);
    }
}
