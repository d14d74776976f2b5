namespace Engine;

/// <summary>Flashes twice whenever it is shown, then stays.</summary>
public sealed class Alarm : Component
{
    const float FlashDuration = 0.15f;

    protected internal override void OnEnabled()
    {
        var group = Owner.GetOrAdd<CanvasGroup>();
        _ = new Tween(Owner, FlashDuration, t => group.Alpha = 1 - 0.75f * t) { Runs = 4, Yoyo = true, RealTime = true };
    }
}
