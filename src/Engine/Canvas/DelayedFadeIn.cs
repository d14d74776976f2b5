namespace Engine;

/// <summary>Shows its object only after a moment, so that a short wait shows nothing at all.</summary>
public sealed class DelayedFadeIn : Component
{
    protected internal override void OnEnabled()
    {
        var group = Owner.GetOrAdd<CanvasGroup>();
        group.Alpha = 0;
        _ = new Tween(Owner, Look.PopupInTime, t => group.Alpha = t) { Delay = Look.LoadingDelay, RealTime = true };
    }
}
