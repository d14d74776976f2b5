namespace Kestrova;

/// <summary>Nothing in the game uses this. Keyframes of what an animation changes: place, turn, size or colour.</summary>
public sealed class AnimationProperty
{
    /// <summary>False: the animator leaves these keyframes out.</summary>
    public bool animate;
    public List<Vector4> frames = [];
    public Q_SplineEvaluator.SplineType splineType;

    public void Set(params ReadOnlySpan<Vector4> keyframes)
    {
        animate = true;
        frames = [.. keyframes];
    }

    /// <summary>
    /// Finds the keyframe before a share of the way, and the share of the step to the next keyframe. Longer steps take longer, unless
    /// <paramref name="equally"/> is set.
    /// </summary>
    internal (int From, float Share) Find(float progress, bool equally)
    {
        var last = frames.Count - 2;
        var distanceFromKeyframe = 0f;
        for (var step = 0; step <= last; step++)
            distanceFromKeyframe += progress * Length(step);

        var from = 0;
        var length = Length(from);
        while (distanceFromKeyframe > length && from < last)
        {
            distanceFromKeyframe -= length;
            from++;
            length = Length(from);
        }

        return (from, length > 0 ? Math.Clamp(distanceFromKeyframe / length, 0, 1) : 0);

        float Length(int step) => equally ? 1 : Vector4.Distance(frames[step], frames[step + 1]);
    }
}
