namespace Kestrova;

/// <summary>Covers a picture that is still loading.</summary>
public sealed class LoadingFade : Component
{
    const float Faded = 0.3f;

    public void FadeOut(float seconds)
    {
        var group = Owner.GetOrAdd<CanvasGroup>();
        var from = group.Alpha;
        _ = new Tween(this, seconds, t => group.Alpha = from + (Faded - from) * t) { Curve = Ease.Linear };
        After(seconds, nameof(Disabled));
    }

    void Disabled() => Owner.Active = false;
}
