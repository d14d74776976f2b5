using SkiaSharp;

namespace Kestrova;

/// <summary>Words that rise from the battlefield.</summary>
public sealed partial class CanvasHUDNotifications
{
    readonly List<UIFloatingText> floatingTextObjects = [];
    Tween? rising;

    void FloatingText(Vector3 pos, string text, SKColor colour)
    {
        var free = floatingTextObjects.Find(floating => !floating.Active);
        if (free is null)
            floatingTextObjects.Add(free = floatingTextCenter.Text("", Font.PanelTitle).Owner.Add<UIFloatingText>());

        free.EnableText(pos, text, colour);
    }

    void OnResourceGathered(Vector3 pos, int amount)
    {
        const float Above = 64, Rises = 128, Reading = 1, Length = 2;
        if (CanvasHUDMain.Eye is not { } camera)
            return;

        var screenPoint = camera.ToScreen(pos);
        var group = textResource.Owner.GetOrAdd<CanvasGroup>();
        textResource.Value = $"+{amount}";
        textResource.Rect.Over = new(screenPoint.X, screenPoint.Y);
        rising?.Kill();
        rising = new(textResource.Owner, Length, t =>
        {
            textResource.Owner.LocalPosition = new(0, -Above - Rises * t, 0);
            group.Alpha = MathF.Min(1, (1 - t) * Length / Reading);
        }) { Curve = Ease.Linear };
    }
}
