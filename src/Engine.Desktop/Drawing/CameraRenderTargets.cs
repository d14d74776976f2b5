using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>
/// The last two pictures of one camera. Each is shifted by a quarter of a pixel, to opposite sides; their mean has
/// smooth edges.
/// </summary>
sealed class CameraRenderTargets : IDisposable
{
    /// <summary>The share of the picture by which its middle may move from one picture to the next. Further is a jump of the camera.</summary>
    const float MaxMovement = 0.1f;

    /// <summary>Null when edges are smoothed over two pictures instead.</summary>
    readonly RenderTarget? multisampledTarget;

    readonly Vector3[] points = new Vector3[3];
    RenderTarget current;
    RenderTarget previous;
    Matrix4x4 previousProjection;
    bool wasThermal;
    int count;

    public readonly ShadowMap Shadows;
    public readonly int Width;
    public readonly int Height;
    public readonly Quality Quality;

    public CameraRenderTargets(GL gl, int width, int height, Quality quality, ModelShader shadow)
    {
        Width = width;
        Height = height;
        Quality = quality;
        var scale = quality.GetRenderScale(width, height);
        var pictureWidth = Math.Max(1, (int)(width * scale));
        var pictureHeight = Math.Max(1, (int)(height * scale));
        current = new(gl, pictureWidth, pictureHeight, hasDepth: true);
        previous = new(gl, pictureWidth, pictureHeight, hasDepth: true);
        if (quality.Samples > 0)
            multisampledTarget = RenderTarget.CreateMultisampled(gl, pictureWidth, pictureHeight, quality.Samples);

        Shadows = new(gl, quality.ShadowMapSize, shadow);
    }

    public RenderTarget Current => current;
    public RenderTarget Previous => previous;

    /// <summary>Turns a place in the present picture into the place of the same thing in the previous one. Null when the two don't match.</summary>
    public Matrix3x2? CurrentToPreviousTransform { get; private set; }

    /// <summary>By how much the present picture is shifted, as a share of its size.</summary>
    public Vector2 Jitter { get; private set; }

    /// <summary>Begins the next picture and gives the projection to draw it with.</summary>
    public Matrix4x4 Begin(in View view, bool thermal)
    {
        (current, previous) = (previous, current);
        CurrentToPreviousTransform = multisampledTarget == null && count > 0 && thermal == wasThermal ? FindCurrentToPreviousTransform(view) : null;
        previousProjection = view.ViewProjection;
        wasThermal = thermal;
        (multisampledTarget ?? current).Bind();
        if (multisampledTarget != null)
            return view.ViewProjection;

        Jitter = new Vector2(count % 2 == 0 ? 0.25f : -0.25f) / new Vector2(current.Width, current.Height);
        count++;
        return ShiftProjection(view.ViewProjection, Jitter.X * 2, Jitter.Y * 2);
    }

    public void End() => multisampledTarget?.CopyTo(current, ClearBufferMask.ColorBufferBit);

    static Matrix4x4 ShiftProjection(Matrix4x4 m, float x, float y)
    {
        m.M11 += m.M14 * x;
        m.M21 += m.M24 * x;
        m.M31 += m.M34 * x;
        m.M41 += m.M44 * x;
        m.M12 += m.M14 * y;
        m.M22 += m.M24 * y;
        m.M32 += m.M34 * y;
        m.M42 += m.M44 * y;
        return m;
    }

    /// <summary>Finds the movement by three points of the land. Null when the camera jumped.</summary>
    Matrix3x2? FindCurrentToPreviousTransform(in View view)
    {
        view.FindLandPoints(points);
        Matrix3x2.Invert(ProjectPoints(view.ViewProjection), out var fromPresent);
        var movement = fromPresent * ProjectPoints(previousProjection);
        var middle = new Vector2(0.5f);
        return Vector2.Distance(Vector2.Transform(middle, movement), middle) < MaxMovement ? movement : null;
    }

    /// <summary>Leads from (0, 0), (1, 0) and (0, 1) to the places of the three points in a picture.</summary>
    Matrix3x2 ProjectPoints(in Matrix4x4 projection)
    {
        var origin = Project(points[0], projection);
        var x = Project(points[1], projection) - origin;
        var y = Project(points[2], projection) - origin;
        return new(x.X, x.Y, y.X, y.Y, origin.X, origin.Y);
    }

    /// <summary>Place in a picture, 0 to 1.</summary>
    static Vector2 Project(Vector3 point, in Matrix4x4 projection)
    {
        var projected = Vector4.Transform(new Vector4(point, 1), projection);
        return new Vector2(projected.X, projected.Y) / projected.W * 0.5f + new Vector2(0.5f);
    }

    public void Dispose()
    {
        current.Dispose();
        previous.Dispose();
        multisampledTarget?.Dispose();
        Shadows.Dispose();
    }
}
