namespace Kestrova;

/// <summary>How drivers turn the wheel and use the throttle.</summary>
static class Steering
{
    const float MinGas = 0.25f;

    /// <summary>Turns the wheel towards a point; positive is to the left. The wheel turns in slowly, and out at once.</summary>
    public static float SteerTowards(SceneObject unit, Vector3 point, float current, float maxSteering)
    {
        var toPoint = point - unit.Position;
        var aside = Vector3.Dot(unit.Left, toPoint);
        if (Vector3.Dot(unit.Forward, toPoint) < 0)
            aside = aside < 0 ? -1 : 1;   // as far as the wheel turns, to reach a point behind the unit

        var target = Math.Clamp(aside, -maxSteering, maxSteering);
        if (MathF.Abs(target) <= MathF.Abs(current) || target * current <= 0)
            return target;

        return float.Lerp(current, target, Ease.InOut(MathF.Min(1, Time.Delta * 10)));
    }

    /// <summary>Finds the throttle, which is lower in tight turns.</summary>
    public static float GetGas(float current, float steering) =>
        float.Lerp(current, MathF.Max(MinGas, 1 - MathF.Abs(steering)), MathF.Min(1, Time.Delta * 2.5f));
}
