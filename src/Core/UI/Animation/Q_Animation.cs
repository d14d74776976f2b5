namespace Kestrova;

/// <summary>Nothing in the game uses this. A movement with a name: keyframes, and how time runs through them.</summary>
public sealed class Q_Animation(string name)
{
    public enum TweenType { Linear, EaseIn, EaseOut, EaseInOut, FastInOut, Bell }

    public readonly string animationName = name;

    /// <summary>In seconds.</summary>
    public float duration = 1;

    /// <summary>Seconds before it begins.</summary>
    public float delay;
    public TweenType tweenType;

    /// <summary>All steps between keyframes take the same time.</summary>
    public bool weightKeyframesEqually;

    /// <summary>Colours the object's direct children too.</summary>
    public bool animateChildrenColor;

    /// <summary>Changes only the alpha.</summary>
    public bool animateAlphaOnly;

    /// <summary>Added to the object's own place.</summary>
    public readonly AnimationProperty animPosition = new();

    /// <summary>In degrees.</summary>
    public readonly AnimationProperty animRotation = new();

    /// <summary>Multiplies the object's own size.</summary>
    public readonly AnimationProperty animScale = new();

    /// <summary>Red, green, blue and alpha, from 0 to 1.</summary>
    public readonly AnimationProperty animColor = new();

    Vector4 basePosition;
    Vector4 baseScale = Vector4.One;

    /// <summary>Sets the object's own place and size, on which positions and sizes build.</summary>
    public void Setup(Vector3 position, Vector3 scale)
    {
        basePosition = new(position, 0);
        baseScale = new(scale, 0);
    }

    public static Curve GetTween(TweenType type) => type switch
    {
        TweenType.EaseIn => Ease.In,
        TweenType.EaseOut => t => t * (2 - t),
        TweenType.EaseInOut => Ease.InOut,
        TweenType.FastInOut => t => t * (2 - t * (3 - 2 * t)),
        TweenType.Bell => t => Ease.InOut(1 - MathF.Abs(1 - 2 * t)),
        _ => Ease.Linear,
    };

    public Vector4 PositionAt(float progress) => basePosition + ValueAt(animPosition, progress, Vector4.Lerp);
    public Vector4 RotationAt(float progress) => ValueAt(animRotation, progress, Slerp);
    public Vector4 ColorAt(float progress) => ValueAt(animColor, progress, Vector4.Lerp);

    /// <summary>Splines add to the size, where plain keyframes multiply it.</summary>
    public Vector4 ScaleAt(float progress) => animScale switch
    {
        { splineType: not Q_SplineEvaluator.SplineType.Default } => baseScale + ValueAt(animScale, progress, Vector4.Lerp),
        { frames: [] } => baseScale,
        _ => baseScale * ValueAt(animScale, progress, Vector4.Lerp),
    };

    Vector4 ValueAt(AnimationProperty property, float progress, Func<Vector4, Vector4, float, Vector4> interpolate)
    {
        var frames = property.frames;
        var easedProgress = GetTween(tweenType)(progress);
        if (property.splineType != Q_SplineEvaluator.SplineType.Default)
            return frames.Count < 4 ? Vector4.Zero : Q_SplineEvaluator.EvaluatePoint(property.splineType, frames, easedProgress);

        if (frames.Count < 2)
            return frames.FirstOrDefault();

        var (index, share) = property.Find(easedProgress, weightKeyframesEqually);
        return interpolate(frames[index], frames[index + 1], share);
    }

    /// <summary>Interpolates the direction (slerp) and the length apart. Between equal or opposite directions it is a plain lerp.</summary>
    static Vector4 Slerp(Vector4 from, Vector4 to, float share)
    {
        var a = from.Length();
        var b = to.Length();
        var angle = a * b == 0 ? 0 : MathF.Acos(Math.Clamp(Vector4.Dot(from, to) / (a * b), -1, 1));
        var sine = MathF.Sin(angle);
        return sine < 1e-3f
            ? Vector4.Lerp(from, to, share)
            : (from / a * MathF.Sin((1 - share) * angle) + to / b * MathF.Sin(share * angle)) / sine * float.Lerp(a, b, share);
    }
}
