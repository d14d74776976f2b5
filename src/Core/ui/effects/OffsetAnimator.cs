namespace Kestrova;

/// Lets the picture on its object run up and down by a curve, five seconds for each unit of it.
public sealed class OffsetAnimator : Component
{
    public Curve curve = Ease.Linear;

    protected override void OnAfterFrame() => Get<Image>()?.Shift = new(0, curve(Time.Now / 5));
}
