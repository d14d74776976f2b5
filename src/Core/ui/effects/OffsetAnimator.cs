namespace Kestrova;

/// Lets the picture on its object, or the pattern of the model there, run up and down by a curve, five seconds for each
/// unit of it.
public sealed class OffsetAnimator : PatternEffect
{
    public Curve curve = Ease.Linear;

    protected override void OnAfterFrame() => Shift(new(0, curve(Time.Now / 5)));
}
