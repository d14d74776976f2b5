using SkiaSharp;

namespace Kestrova.World;

/// <summary>
/// Pictures of currencies, gifts and advice, by the names that the catalogue has for them. They are drawn from the
/// game's icons, small for lists and large for cards.
/// </summary>
[Templates]
static class ItemPictures
{
    const int SmallSize = 96;
    const int LargeSize = 256;

    /// <summary>Pictures that stand beside the advice after a defeat.</summary>
    static readonly string[] advice =
    [
        "aa-gun", "accuracy", "area-damage", "civilian", "flare", "helicopter", "home", "missile", "objective", "overheat",
        "repair", "rpg", "soldier", "sound", "thermal", "timer", "upgrade", "vip", "waypoint",
    ];

    static readonly PictureRecipe[] all =
    [
        .. Both("cash_icon", "Cash", "cash"),
        .. Both("gold_icon", "Gold", "gold"),
        .. Both("Battel_icon", "icon_Battle", "token"),
        .. Both("Ticket_icon", "icon_ticket", "ticket"),
        .. Both("currency5_icon", "icon_currency5", "gift"),
        Draw("DailyRewardIcon/energy_icon", LargeSize, "energy"),
        .. advice.Select(advice => Draw("FailureImages/" + advice, LargeSize, advice)),
        .. Enum.GetValues<GiftType>().SelectMany(gift => Both($"{gift}", $"{gift}", Utility.GetSpriteType(gift))),
    ];

    static PictureRecipe[] Both(string small, string large, string icon) =>
        [Draw("GiftIcon/" + small, SmallSize, icon), Draw("DailyRewardIcon/" + large, LargeSize, icon)];

    static PictureRecipe Draw(string path, int size, string icon) => new(path, size, size, canvas =>
    {
        using var pen = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = size == SmallSize ? 1.4f : 1, StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round, Color = Look.GetIconColour(icon, Look.Text),
        };
        canvas.Scale((float)size / Icons.GridSize);
        if (Icons.Find(icon) is { } lines)
            canvas.DrawPath(lines, pen);
    });
}
