namespace Kestrova;

/// <summary>Nothing in the game uses this. Smooth ways along four nodes or more, and a straight one between two.</summary>
public static class Q_SplineEvaluator
{
    public enum SplineType
    {
        Default,

        /// <summary>Near the nodes.</summary>
        Approximation,

        /// <summary>Through the nodes; the first and the last one only steer.</summary>
        Interpolation,
    }

    public static Vector4 EvaluatePoint(SplineType type, IReadOnlyList<Vector4> nodes, float time, float tension = 1)
    {
        if (nodes.Count < 3)
            return Vector4.Lerp(nodes.FirstOrDefault(), nodes.LastOrDefault(), Math.Clamp(time, 0, 1));

        if (nodes.Count < 4 || type == SplineType.Default)
        {
            Game.Current.Log.Error($"There is no {type} spline along {nodes.Count} nodes");
            return Vector4.Zero;
        }

        var position = Math.Clamp(time, 0, 1) * (nodes.Count - 3);
        var first = Math.Min((int)position, nodes.Count - 4);
        var a = nodes[first];
        var b = nodes[first + 1];
        var c = nodes[first + 2];
        var d = nodes[first + 3];
        return type == SplineType.Interpolation
            ? HermiteInterpolation(position - first, a, b, c, d, tension)
            : BSplineApproximation(position - first, a, b, c, d);
    }

    static Vector4 HermiteInterpolation(float t, Vector4 a, Vector4 b, Vector4 c, Vector4 d, float tension)
    {
        var t2 = t * t;
        var t3 = t * t * t;
        return (2 * t3 - 3 * t2 + 1) * b + (3 * t2 - 2 * t3) * c
            + tension * ((t3 - 2 * t2 + t) * (c - a) + (t3 - t2) * (d - b));
    }

    static Vector4 BSplineApproximation(float t, Vector4 a, Vector4 b, Vector4 c, Vector4 d) =>
        (3 * (b - c) + d - a) * (t * t * t / 6) + (a - 2 * b + c) * (t * t / 2) + (c - a) * (t / 2) + (a + 4 * b + c) / 6;
}
