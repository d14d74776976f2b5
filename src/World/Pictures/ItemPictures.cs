using SkiaSharp;

namespace Kestrova.World;

/// <summary>
/// Pictures of currencies, gifts and advice, by the names that the catalogue has for them. They are drawn from the
/// game's icons, small for lists and large for cards.
/// </summary>
[InitializedAtStart]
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
        .. CreateBothSizes("cash_icon", "Cash", "cash"),
        .. CreateBothSizes("gold_icon", "Gold", "gold"),
        .. CreateBothSizes("Battel_icon", "icon_Battle", "token"),
        .. CreateBothSizes("Ticket_icon", "icon_ticket", "ticket"),
        .. CreateBothSizes("currency5_icon", "icon_currency5", "gift"),
        CreateRecipe("DailyRewardIcon/energy_icon", LargeSize, "energy"),
        .. advice.Select(icon => CreateRecipe("FailureImages/" + icon, LargeSize, icon)),
        .. Enum.GetValues<GiftType>().SelectMany(gift => CreateBothSizes($"{gift}", $"{gift}", Utility.GetSpriteType(gift))),
    ];

    static PictureRecipe[] CreateBothSizes(string small, string large, string icon) =>
        [CreateRecipe("GiftIcon/" + small, SmallSize, icon), CreateRecipe("DailyRewardIcon/" + large, LargeSize, icon)];

    static PictureRecipe CreateRecipe(string path, int size, string icon) => new(path, size, size, canvas =>
    {
        using var pen = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = size == SmallSize ? 1.4f : 1, StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round, Color = Look.GetIconColour(icon, Look.PrimaryText),
        };
        canvas.Scale((float)size / Icons.GridSize);
        if (Icons.Find(icon) is { } lines)
            canvas.DrawPath(lines, pen);
    });
}
