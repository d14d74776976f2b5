using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>
/// The shadows in one camera's picture. Still things have a layer of their own, which is drawn again only when the
/// camera leaves it or when they change.
/// </summary>
sealed class ShadowMap : IDisposable
{
    /// <summary>The share of the seen land's extent that the map adds on each side, so that the camera can move a little.</summary>
    const float MarginShare = 0.08f;

    /// <summary>The map is laid anew once it is this many times as wide as the seen land: its shadows would be too coarse.</summary>
    const float MaxWidthFactor = 1.7f;

    readonly GL gl;
    readonly RenderTarget still;
    readonly RenderTarget all;
    readonly ModelShader shader;

    Matrix4x4 lightAxes;
    Vector3 low = new(float.MaxValue);
    Vector3 high = new(float.MinValue);
    Frustum frustum;
    bool isStale;
    long drawnSignature;
    long drawnFrame;

    /// <summary>From the world into the map.</summary>
    public Matrix4x4 Projection { get; private set; }

    public ShadowMap(GL gl, int size, ModelShader shader)
    {
        this.gl = gl;
        this.shader = shader;
        still = new(gl, Texture.CreateDepths(gl, size, compares: false));
        all = new(gl, Texture.CreateDepths(gl, size, compares: true));
    }

    public void Fit(in View view, Atmosphere air)
    {
        if (air.IsHangar)
            FitHangar(air.ToSun);
        else
            FitLand(view, air.ToSun);
    }

    /// <summary>Lays the map over the land that the camera sees.</summary>
    void FitLand(in View view, Vector3 toSun)
    {
        // The light's axes must not follow the camera, or the still layer could never be used again.
        var axes = Matrix4x4.CreateLookTo(Vector3.Zero, -toSun, Vector3.UnitZ);
        var lowest = new Vector3(float.MaxValue);
        var highest = new Vector3(float.MinValue);
        foreach (var corner in view.Corners)
        {
            var point = Vector3.Transform(corner, axes);
            lowest = Vector3.Min(lowest, point);
            highest = Vector3.Max(highest, point);
        }

        if (axes != lightAxes || lowest.X < low.X || lowest.Y < low.Y || highest.X > high.X || highest.Y > high.Y
            || (highest.X - lowest.X) * MaxWidthFactor < high.X - low.X)
        {
            var margin = (highest - lowest) * MarginShare;
            Fit(axes, lowest - margin, highest + margin);
        }
    }

    /// <summary>Lays the map around the middle of a hangar.</summary>
    void FitHangar(Vector3 toSun)
    {
        var axes = Matrix4x4.CreateLookTo(Vector3.Zero, -toSun, Vector3.UnitY);
        if (axes != lightAxes)
            Fit(axes, new(-8.5f, -7, -8), new(8.5f, 7, 8));
    }

    void Fit(Matrix4x4 axes, Vector3 from, Vector3 to)
    {
        // Metres beyond the seen land in which things still throw or catch shadows
        const float TowardsSun = 60;
        const float AwayFromSun = 30;
        lightAxes = axes;
        low = from;
        high = to;
        isStale = true;
        Projection = axes * Matrix4x4.CreateOrthographicOffCenter(low.X, high.X, low.Y, high.Y,
            -high.Z - TowardsSun, -low.Z + AwayFromSun) * View.OpenGlDepth;
        var right = new Vector3(axes.M11, axes.M21, axes.M31);
        var up = new Vector3(axes.M12, axes.M22, axes.M32);
        var forward = -new Vector3(axes.M13, axes.M23, axes.M33);
        var middle = (low + high) / 2;
        frustum = new(right * middle.X + up * middle.Y, forward, right, up, new Vector2(high.X - low.X, high.Y - low.Y) / 2,
            Vector2.Zero);
    }

    /// <summary>With <paramref name="oncePerFrame"/> the map is drawn only once for each frame of the game.</summary>
    public void Draw(in InterpolatedScene scene, ModelLayer models, bool includeStillModels, bool oncePerFrame)
    {
        if (!oncePerFrame || isStale || drawnFrame != Game.Current.FrameCount)
            Draw(scene, models, includeStillModels);

        all.Depths!.Bind(TextureSlot.Shadow);
    }

    void Draw(in InterpolatedScene scene, ModelLayer models, bool includeStillModels)
    {
        drawnFrame = Game.Current.FrameCount;
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(1.5f, 2);
        if (includeStillModels)
            CopyStill(scene, models);
        else
            Clear(all);

        models.Draw(scene, frustum, ModelMotion.Moving, shader, all.Width / (high.X - low.X), shadows: true);
        gl.Disable(EnableCap.PolygonOffsetFill);
    }

    void CopyStill(in InterpolatedScene scene, ModelLayer models)
    {
        var things = scene.ComputeSignature(isMoving: false);
        if (isStale || things != drawnSignature)
        {
            Clear(still);
            models.Draw(scene, frustum, ModelMotion.Still, shader, shadows: true);
            isStale = false;
            drawnSignature = things;
        }

        still.CopyTo(all, ClearBufferMask.DepthBufferBit);
        all.Bind();
    }

    void Clear(RenderTarget target)
    {
        target.Bind();
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    public void Dispose()
    {
        still.Dispose();
        all.Dispose();
    }
}
