using SkiaSharp;

namespace Kestrova;

/// <summary>A plate of the HUD. Marks at the edge of the view step aside for it: beneath it they could be neither read nor clicked.</summary>
public sealed class AreaWithoutMarks : Component
{
    /// <summary>Canvas units between the plate and the middle of a mark.</summary>
    const float MarkMargin = 48;

    /// <summary>Canvas units that a mark needs for the distance below it.</summary>
    const float CaptionHeight = 20;

    /// <summary>Canvas units above the plate that marks leave free, too, such as for the radio's line.</summary>
    public float SpaceAbove;

    Rectangle plate = null!;

    /// <summary>The plate in window pixels.</summary>
    SKRect bounds;

    /// <summary>The plate and the room around it in which no mark may stand, in window pixels.</summary>
    SKRect paddedBounds;

    protected override void OnCreated() => plate = Get<Rectangle>()!;

    protected override void OnFrame()
    {
        var isThere = plate.Size.X * plate.Size.Y > 0;
        bounds = isThere ? ToWindow(default, plate.Size) : default;
        paddedBounds = isThere ? ToWindow(new(-MarkMargin, -MarkMargin - CaptionHeight - SpaceAbove), plate.Size + new Vector2(MarkMargin)) : default;
    }

    SKRect ToWindow(Vector2 from, Vector2 to)
    {
        var corner = plate.ToWindow(from);
        var other = plate.ToWindow(to);
        return new SKRect(corner.X, corner.Y, other.X, other.Y).Standardized;
    }

    protected override void OnDisabled()
    {
        bounds = default;
        paddedBounds = default;
    }

    public bool Hides(Vector2 point) => bounds.Contains(point.X, point.Y);

    /// <summary>Finds the first free point on the way to the middle of the window, so that a mark keeps its bearing.</summary>
    public static Vector2 FindFreePoint(Vector2 point, AreaWithoutMarks[] areas)
    {
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        for (var steps = 0; steps < areas.Length && FindAreaAt(point, areas) is { } taken; steps++)
        {
            var toMiddle = middle - point;
            var exit = new Vector2(toMiddle.X < 0 ? taken.Left - 1 : taken.Right + 1, toMiddle.Y < 0 ? taken.Top - 1 : taken.Bottom + 1);
            var shares = Vector2.Abs((exit - point) / toMiddle);
            point += toMiddle * MathF.Min(1, MathF.Min(shares.X, shares.Y));
        }

        return point;
    }

    static SKRect? FindAreaAt(Vector2 point, AreaWithoutMarks[] areas)
    {
        foreach (var area in areas)
            if (area.paddedBounds.Contains(point.X, point.Y))
                return area.paddedBounds;

        return null;
    }
}
