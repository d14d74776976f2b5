namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. Moves its object by <see cref="translateTo"/> in every frame, until it is <see cref="distanceThreshold"/> above or
/// below its start.
/// </summary>
public sealed class TranslateScript : Component
{
    public Vector3 translateTo;
    public float distanceThreshold;

    protected override void OnEnabled() => Owner.LocalPosition = default;

    protected override void OnFrame()
    {
        if (MathF.Abs(Owner.LocalPosition.Y) < distanceThreshold)
            Owner.LocalPosition += Vector3.Transform(translateTo, Owner.LocalRotation);
    }
}
