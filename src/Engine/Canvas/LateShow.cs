namespace Engine;

/// What is over in a moment isn't shown at all.
public sealed class LateShow : Component
{
    protected internal override void OnEnabled()
    {
        var group = Owner.GetOrAdd<CanvasGroup>();
        group.Alpha = 0;
        _ = new Tween(Owner, Look.PopupIn, t => group.Alpha = t) { Delay = Look.LoadingDelay, RealTime = true };
    }
}
