/*
 * Keeps a short text over a point of the battlefield while it drifts and fades for 1.25 seconds.
 * EnableText stores the point and starts the tween, OnAfterFrame projects the point again as the
 * camera moves, and the tween's end calls DisableText, which clears Active.
 */
using SkiaSharp;

namespace Kestrova;

/// <summary>A few words at a place of the battlefield, which drift off and fade. The object is then used for the next words.</summary>
public sealed class UIFloatingText : Component
{
    const float Lifetime = 1.25f;
    const float DriftDistance = 96;

    Text label = null!;
    CanvasGroup group = null!;
    Vector3 place;

    public bool Active { get; private set; }

    protected override void OnCreated()
    {
        label = Get<Text>()!;
        group = Owner.GetOrAdd<CanvasGroup>();
        label.IsOutlined = true;
    }

    public void EnableText(Vector3 position, string text, SKColor colour)
    {
        place = position;
        label.Value = text;
        label.Colour = colour;
        Owner.Active = true;
        Active = true;
        Follow();
        var random = Game.Current.Random;
        // Each axis gets a value from -1 to just under 1, times 96: random numbers 0.75 and 0.25
        // give a drift of (48, -48).
        var drift = new Vector3(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1, 0) * DriftDistance;
        _ = new Tween(Owner, Lifetime, t =>
        {
            Owner.LocalPosition = drift * t;
            group.Alpha = 1 - t;
        }) { Completed = DisableText };
    }

    public void DisableText()
    {
        Active = false;
        Owner.Active = false;
    }

    protected override void OnAfterFrame() => Follow();

    void Follow()
    {
        // Without a camera or a point on the screen, the label keeps its last position.
        if (CanvasHUDMain.PlayerCamera?.ToScreen(place) is { } screenPoint)
            label.Rect.FixedWindowPosition = new(screenPoint.X, screenPoint.Y);
    }
}
