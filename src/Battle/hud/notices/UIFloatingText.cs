using SkiaSharp;

namespace Kestrova;

/// <summary>A few words at a place of the battlefield, which drift off and fade. They are used again and again.</summary>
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
        (label, group) = (Get<Text>()!, Owner.GetOrAdd<CanvasGroup>());
        label.IsOutlined = true;
    }

    public void EnableText(Vector3 position, string text, SKColor colour)
    {
        (place, label.Value, label.Colour, Owner.Active, Active) = (position, text, colour, true, true);
        Follow();
        var chance = Game.Current.Random;
        var drift = new Vector3(chance.NextSingle() * 2 - 1, chance.NextSingle() * 2 - 1, 0) * DriftDistance;
        _ = new Tween(Owner, Lifetime, t => { Owner.LocalPosition = drift * t; group.Alpha = 1 - t; }) { Completed = DisableText };
    }

    public void DisableText() => Owner.Active = Active = false;

    protected override void OnAfterFrame() => Follow();

    void Follow()
    {
        if (CanvasHUDMain.Eye?.ToScreen(place) is { } screenPoint)
            label.Rect.Over = new(screenPoint.X, screenPoint.Y);
    }
}
