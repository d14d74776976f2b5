/*
 * Shows two kinds of rising text. FloatingText takes labels from a list that grows on demand, so
 * several can be up at once, while OnResourceGathered has a single label, where a new amount
 * replaces the last.
 */
using SkiaSharp;

namespace Kestrova;

/// <summary>Words that rise from the battlefield.</summary>
public sealed partial class CanvasHUDNotifications
{
    const float GatheredDuration = 2;
    const float GatheredFadeTime = 1;

    /// <summary>Canvas units above the resource at which the text appears.</summary>
    const float GatheredOffset = 64;
    const float GatheredRiseDistance = 128;

    readonly List<UIFloatingText> floatingTextObjects = [];
    Tween? rising;

    void FloatingText(Vector3 pos, string text, SKColor colour)
    {
        // Takes a label that is no longer active; a new one is made only when all are in use.
        var free = floatingTextObjects.Find(floating => !floating.Active);
        if (free is null)
        {
            free = floatingTextCenter.Text("", Font.PanelTitle).Owner.Add<UIFloatingText>();
            floatingTextObjects.Add(free);
        }

        free.EnableText(pos, text, colour);
    }

    void OnResourceGathered(Vector3 pos, int amount)
    {
        if (CanvasHUDMain.PlayerCamera is not { } camera)
            return;

        var screenPoint = camera.ToScreen(pos);
        var group = textResource.Owner.GetOrAdd<CanvasGroup>();
        textResource.Value = $"+{amount}";
        textResource.Rect.FixedWindowPosition = new(screenPoint.X, screenPoint.Y);
        // Stops the earlier rise, or two tweens would move and fade the same label.
        rising?.Kill();
        rising = new(textResource.Owner, GatheredDuration, t =>
        {
            textResource.Owner.LocalPosition = new(0, -GatheredOffset - GatheredRiseDistance * t, 0);
            // Stays at 1 until the last second: t = 0.5 gives 1, t = 0.75 gives 0.25 × 2 / 1 =
            // 0.5.
            group.Alpha = MathF.Min(1, (1 - t) * GatheredDuration / GatheredFadeTime);
        }) { Curve = Ease.Linear };
    }
}
