namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. Moves the picture on its object, or the pattern of the model there, up and down by a curve. One unit of the curve
/// takes five seconds.
/// </summary>
public sealed class OffsetAnimator : PatternEffect
{
    public Curve curve = Ease.Linear;

    protected override void OnAfterFrame() => Shift(new(0, curve(Time.Now / 5)));
}
