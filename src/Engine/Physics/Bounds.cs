namespace Engine;

/// <summary>An axis-aligned box around something.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Centre => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    /// <summary>Half of the size.</summary>
    public Vector3 Extents => (Max - Min) / 2;

    public static Bounds Around(Vector3 centre, Vector3 extents) => new(centre - extents, centre + extents);

    public Bounds Grown(float margin) => new(Min - new Vector3(margin), Max + new Vector3(margin));

    public Bounds With(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The bounds of the same contents once they are scaled, turned and moved.</summary>
    public Bounds Transformed(Vector3 position, Quaternion rotation, Vector3 scale) => Around(
        position + Vector3.Transform(Centre * scale, rotation),
        new ColliderGeometry(GeometryKind.Box, Vector3.Abs(Extents * scale)).Extents(rotation));

    public bool Contains(Vector3 point) => Vector3.Clamp(point, Min, Max) == point;

    public bool Contains(Bounds other) => Contains(other.Min) && Contains(other.Max);

    public bool Touches(Bounds other)
    {
        var low = Vector3.Max(Min, other.Min);
        var high = Vector3.Min(Max, other.Max);
        return low.X <= high.X && low.Y <= high.Y && low.Z <= high.Z;
    }
}
