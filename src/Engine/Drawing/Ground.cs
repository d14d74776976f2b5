using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of a paint stroke on the ground, 48 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct PaintVertex
{
    public Vector2 Position;

    /// <summary>The corner's place in the stroke. X is -1 to 1 from edge to edge. Y is in metres along a road or track, and -1 to 1 in a crater.</summary>
    public Vector2 PositionInStroke;
    public Vector4 Colour;

    /// <summary>Kind of stroke and its measures, as paint.frag reads them.</summary>
    public Vector4 KindAndMeasures;
}

/// <summary>Triangles painted onto the ground. Softness tells dust and grass from asphalt.</summary>
public sealed record Stroke(float Softness, PaintVertex[] Corners);

/// <summary>The land of a scene: a square of heights, and what is painted on it.</summary>
public sealed class Ground(float size = 1024)
{
    public const int PointsPerSide = 513;

    /// <summary>Metres from edge to edge.</summary>
    public readonly float Size = size;

    /// <summary>Metres from one height to the next.</summary>
    public readonly float CellSize = size / (PointsPerSide - 1);
    public readonly float[] Heights = new float[PointsPerSide * PointsPerSide];

    /// <summary>Strokes added during play, such as craters, are painted over the others.</summary>
    public readonly List<Stroke> Strokes = [];
    public float WaterLevel = -100;

    /// <summary>Metres of water from which it is sea: boats float there, and nobody wades.</summary>
    internal const float MinSeaDepth = 1.5f;

    public bool IsSeaAt(float x, float z) => HeightAt(x, z) < WaterLevel - MinSeaDepth;

    /// <summary>The height seen from above: that of the land, or of the sea over it.</summary>
    public float SurfaceAt(float x, float z) => IsSeaAt(x, z) ? WaterLevel : HeightAt(x, z);

    public float HeightAt(float x, float z)
    {
        var u = Math.Clamp((x + Size / 2) / CellSize, 0, PointsPerSide - 1.01f);
        var v = Math.Clamp((z + Size / 2) / CellSize, 0, PointsPerSide - 1.01f);
        var i = (int)u;
        var j = (int)v;
        u -= i;
        v -= j;
        var index = j * PointsPerSide + i;
        var nearHeight = Heights[index] + (Heights[index + 1] - Heights[index]) * u;
        var farHeight = Heights[index + PointsPerSide] + (Heights[index + PointsPerSide + 1] - Heights[index + PointsPerSide]) * u;
        return nearHeight + (farHeight - nearHeight) * v;
    }

    /// <summary>The rotation of something that lies on the ground there and is as long as a person.</summary>
    public Quaternion GetSlopeRotation(float x, float z)
    {
        const float Half = 0.9f;
        var normal = Vector3.Normalize(new(
            HeightAt(x - Half, z) - HeightAt(x + Half, z), 2 * Half, HeightAt(x, z - Half) - HeightAt(x, z + Half)));
        return Quaternion.Normalize(new(Vector3.Cross(Vector3.UnitY, normal), 1 + normal.Y));
    }

    public Vector3 PointAt(float x, float z, float above = 0) => new(x, HeightAt(x, z) + above, z);
}
