using SkiaSharp;

namespace Kestrova;

/// <summary>A short message over the battlefield. It appears large, settles, and fades once it has been read.</summary>
public sealed class Callout : Component
{
    const float SettleTime = 0.25f;
    const float FadeTime = 1;

    /// <summary>Scale of the words when they appear, before they settle to 1.</summary>
    public float StartScale = 1.5f;

    Text text = null!;
    CanvasGroup group = null!;
    Tween? settling;
    Tween? fading;

    protected override void OnCreated()
    {
        text = Owner.GetBelow<Text>(inactiveToo: true)!;
        group = Owner.GetOrAdd<CanvasGroup>();
        group.Alpha = 0;
    }

    /// <summary>Shows <paramref name="words"/>, which may be the key of a text, for <paramref name="duration"/> seconds before they fade.</summary>
    public void Show(string words, SKColor colour, float duration)
    {
        Hide();
        text.Value = words;
        text.Colour = colour;
        group.Alpha = 1;
        Owner.LocalScale = new(StartScale);
        settling = new(Owner, SettleTime, t => Owner.LocalScale = new(StartScale + (1 - StartScale) * t));
        fading = new(Owner, FadeTime, t => group.Alpha = 1 - t) { Delay = duration };
    }

    public void Hide()
    {
        settling?.Kill();
        fading?.Kill();
        group.Alpha = 0;
    }
}
