using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A corner and the ways to the other two. The triangle faces the side from which the three run counterclockwise.</summary>
readonly record struct Triangle(Vector3 Corner, Vector3 Edge1, Vector3 Edge2) : ISupportMappable
{
    public Vector3 Normal => Vector3.Normalize(Vector3.Cross(Edge1, Edge2));
    public Vector3 Middle => Corner + (Edge1 + Edge2) / 3;

    public Bounds Bounds => new(
        Vector3.Min(Corner, Vector3.Min(Corner + Edge1, Corner + Edge2)),
        Vector3.Max(Corner, Vector3.Max(Corner + Edge1, Corner + Edge2)));

    public void SupportMap(in JVector direction, out JVector result)
    {
        var a = Vector3.Dot(direction, Edge1);
        var b = Vector3.Dot(direction, Edge2);
        if (a < 0 && b < 0)
            result = Corner;
        else
            result = Corner + (a > b ? Edge1 : Edge2);
    }

    public void GetCenter(out JVector point) => point = Middle;

    /// <summary>The share of an edge by which a triangle reaches beyond it, or a ray would slip between two triangles.</summary>
    const float EdgeTolerance = 1e-5f;

    /// <summary>Whether a line meets the triangle, from either side. The distance is negative behind <paramref name="from"/>.</summary>
    public bool Meets(Vector3 from, Vector3 direction, out float distance)
    {
        distance = 0;
        var across = Vector3.Cross(direction, Edge2);
        var determinant = Vector3.Dot(Edge1, across);
        if (MathF.Abs(determinant) < 1e-9f)
            return false;

        var start = from - Corner;
        var u = Vector3.Dot(start, across) / determinant;
        if (u is < -EdgeTolerance or > 1 + EdgeTolerance)
            return false;

        var up = Vector3.Cross(start, Edge1);
        var v = Vector3.Dot(direction, up) / determinant;
        distance = Vector3.Dot(Edge2, up) / determinant;
        return v >= -EdgeTolerance && u + v <= 1 + EdgeTolerance;
    }

    /// <summary>The nearest of its points.</summary>
    public Vector3 GetNearestPoint(Vector3 point)
    {
        var normal = Vector3.Cross(Edge1, Edge2);
        var offset = point - Corner;
        var size = normal.LengthSquared();
        var u = Vector3.Dot(Vector3.Cross(offset, Edge2), normal) / size;
        var v = Vector3.Dot(Vector3.Cross(Edge1, offset), normal) / size;
        if (u >= 0 && v >= 0 && u + v <= 1)
            return Corner + Edge1 * u + Edge2 * v;

        var a = ClampToEdge(Corner, Edge1);
        var b = ClampToEdge(Corner, Edge2);
        var c = ClampToEdge(Corner + Edge1, Edge2 - Edge1);
        var nearest = Vector3.DistanceSquared(a, point) < Vector3.DistanceSquared(b, point) ? a : b;
        return Vector3.DistanceSquared(nearest, point) < Vector3.DistanceSquared(c, point) ? nearest : c;

        Vector3 ClampToEdge(Vector3 start, Vector3 edge) =>
            start + edge * Math.Clamp(Vector3.Dot(point - start, edge) / edge.LengthSquared(), 0, 1);
    }
}
