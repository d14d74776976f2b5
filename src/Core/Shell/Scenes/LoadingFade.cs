namespace Kestrova;

/// <summary>Covers a picture that is still loading.</summary>
public sealed class LoadingFade : Component
{
    const float FadedAlpha = 0.3f;

    public void FadeOut(float seconds)
    {
        var group = Owner.GetOrAdd<CanvasGroup>();
        var startAlpha = group.Alpha;
        _ = new Tween(this, seconds, t => group.Alpha = startAlpha + (FadedAlpha - startAlpha) * t) { Curve = Ease.Linear };
        After(seconds, Disabled);
    }

    void Disabled() => Owner.Active = false;
}
