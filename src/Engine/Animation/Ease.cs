namespace Engine;

public delegate float Curve(float t);

/// Curves from 0 to 1.
public static class Ease
{
    public static float Linear(float t) => t;
    public static float In(float t) => t * t;
    public static float Out(float t) => 1 - (1 - t) * (1 - t) * (1 - t);
    public static float InOut(float t) => t * t * (3 - 2 * t);

    /// Shoots a little past the end and comes back.
    public static float OutBack(float t) => 1 + 2.70158f * MathF.Pow(t - 1, 3) + 1.70158f * MathF.Pow(t - 1, 2);
}
