using SkiaSharp;

namespace Kestrova;

/// <summary>A plate of the HUD. Marks at the edge of the view step aside for it: beneath it they could be neither read nor clicked.</summary>
public sealed class HudCover : Component
{
    /// <summary>Canvas units between the plate and the middle of a mark, and what the mark's distance needs below it.</summary>
    const float Air = 48, Caption = 20;

    /// <summary>Canvas units above the plate in which something else is read.</summary>
    public float Above;

    Rectangle plate = null!;

    /// <summary>The plate in window pixels, with the air around it and without.</summary>
    SKRect taken, hidden;

    protected override void OnCreated() => plate = Get<Rectangle>()!;

    protected override void OnFrame()
    {
        var isThere = plate.Size.X * plate.Size.Y > 0;
        hidden = isThere ? Window(default, plate.Size) : default;
        taken = isThere ? Window(new(-Air, -Air - Caption - Above), plate.Size + new Vector2(Air)) : default;
    }

    SKRect Window(Vector2 from, Vector2 to)
    {
        var one = plate.ToWindow(from);
        var other = plate.ToWindow(to);
        return new SKRect(one.X, one.Y, other.X, other.Y).Standardized;
    }

    protected override void OnDisabled() => taken = hidden = default;

    public bool Hides(Vector2 at) => hidden.Contains(at.X, at.Y);

    /// <summary>The first free point on the way to the middle of the window, so that a mark keeps its bearing.</summary>
    public static Vector2 Clear(Vector2 at, HudCover[] covers)
    {
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        for (var steps = 0; steps < covers.Length && Over(at, covers) is { } taken; steps++)
        {
            var way = middle - at;
            var exit = new Vector2(way.X < 0 ? taken.Left - 1 : taken.Right + 1, way.Y < 0 ? taken.Top - 1 : taken.Bottom + 1);
            var shares = Vector2.Abs((exit - at) / way);
            at += way * MathF.Min(1, MathF.Min(shares.X, shares.Y));
        }

        return at;
    }

    static SKRect? Over(Vector2 at, HudCover[] covers)
    {
        foreach (var cover in covers)
            if (cover.taken.Contains(at.X, at.Y))
                return cover.taken;

        return null;
    }
}
