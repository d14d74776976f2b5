using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>
/// The last two pictures of one camera. Each is shifted by a quarter of a pixel, to opposite sides; their mean has
/// smooth edges.
/// </summary>
sealed class Film : IDisposable
{
    readonly RenderTarget? samples;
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

    public Film(GL gl, int width, int height, Quality quality, ModelShader shadow)
    {
        Width = width;
        Height = height;
        Quality = quality;
        var size = quality.GetRenderScale(width, height);
        var pictureWidth = Math.Max(1, (int)(width * size));
        var pictureHeight = Math.Max(1, (int)(height * size));
        current = new(gl, pictureWidth, pictureHeight, hasDepth: true);
        previous = new(gl, pictureWidth, pictureHeight, hasDepth: true);
        if (quality.Samples > 0)
            samples = RenderTarget.CreateSampled(gl, pictureWidth, pictureHeight, quality.Samples);

        Shadows = new(gl, quality.ShadowMapSize, shadow);
    }

    public RenderTarget Picture => current;
    public RenderTarget PreviousPicture => previous;

    /// <summary>Where a point of the present picture was in the one before: X and Y lead there, By is added.</summary>
    public (Vector4 XY, Vector2 By)? Movement { get; private set; }

    /// <summary>By how much the present picture is shifted, as a share of its size.</summary>
    public Vector2 Jitter { get; private set; }

    /// <summary>Begins the next picture and gives the projection to draw it with.</summary>
    public Matrix4x4 Begin(in View view, bool thermal)
    {
        (current, previous) = (previous, current);
        Movement = samples == null && count > 0 && thermal == wasThermal ? FindMove(view) : null;
        previousProjection = view.ViewProjection;
        wasThermal = thermal;
        (samples ?? current).Bind();
        if (samples != null)
            return view.ViewProjection;

        Jitter = new Vector2((count++ & 1) == 0 ? 0.25f : -0.25f) / new Vector2(current.Width, current.Height);
        return ShiftProjection(view.ViewProjection, Jitter.X * 2, Jitter.Y * 2);
    }

    public void End() => samples?.CopyTo(current, ClearBufferMask.ColorBufferBit);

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

    /// <summary>How the picture has moved since the last frame, from three points of the land. Null when the camera jumped.</summary>
    (Vector4, Vector2)? FindMove(in View view)
    {
        view.PointsOfLand(points);
        var a = Project(points[0], view.ViewProjection);
        var b = Project(points[1], view.ViewProjection);
        var c = Project(points[2], view.ViewProjection);
        var p = Project(points[0], previousProjection);
        var q = Project(points[1], previousProjection);
        var r = Project(points[2], previousProjection);
        var e = b - a;
        var f = c - a;
        var size = e.X * f.Y - e.Y * f.X;
        var x = ((q - p) * f.Y - (r - p) * e.Y) / size;
        var y = ((r - p) * e.X - (q - p) * f.X) / size;
        var offset = p - x * a.X - y * a.Y;
        var middle = x * 0.5f + y * 0.5f + offset - new Vector2(0.5f);
        return middle.Length() < 0.1f ? (new(x.X, x.Y, y.X, y.Y), offset) : null;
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
        samples?.Dispose();
        Shadows.Dispose();
    }
}
