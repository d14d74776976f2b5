using System.Collections.Immutable;
using SkiaSharp;

namespace Kestrova;

/// <summary>The signs by which pilots are known: an icon in a ring, over the furrows of a field.</summary>
[InitializedAtStart]
public static class Emblem
{
    const string Folder = "BotPics/";
    const int Size = 256;
    const int FurrowCount = 4;

    static readonly ImmutableArray<string> names =
        ["drone", "helicopter", "star", "rocket", "radar", "tank", "boat", "fire", "cannon", "soldier", "bomb", "zombie"];

    static readonly ImmutableArray<SKColor> colours = [Look.Amber, Look.Friend, Look.Infected, Look.Ticket];

    static readonly ImmutableArray<PictureRecipe> all = [.. names.Select((name, index) =>
        new PictureRecipe(Folder + name, Size, Size, canvas => Draw(canvas, name, colours[index % colours.Length])))];

    /// <summary>The emblem of this name, or else the one that belongs to the player's number.</summary>
    public static Picture? Find(string name, int actorNumber) =>
        Resources.Picture(Folder + (names.Contains(name) ? name : names[Math.Max(0, actorNumber - 1) % names.Length]));

    static void Draw(SKCanvas canvas, string icon, SKColor colour)
    {
        const float Middle = Size / 2f;
        const float Radius = 122;
        const float IconSize = 112;
        const float IconGrid = 24;
        canvas.Save();
        var ring = SKRect.Create(Middle - Radius, Middle - Radius, 2 * Radius, 2 * Radius);
        canvas.ClipRoundRect(new(ring, Radius), antialias: true);
        canvas.Clear(Look.Mix(Look.NearBlack, colour, 0.42f));
        using var pen = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 12, Color = Look.Mix(Look.NearBlack, colour, 0.72f) };
        for (var furrow = 0; furrow < FurrowCount; furrow++)
            canvas.DrawLine(0, 178 + furrow * 26, Size, 142 + furrow * 26, pen);

        canvas.Restore();
        pen.Color = colour;
        pen.StrokeWidth = 6;
        canvas.DrawOval(ring, pen);

        canvas.Translate(Middle - IconSize / 2, Middle - IconSize / 2);
        canvas.Scale(IconSize / IconGrid);
        pen.Color = Look.PrimaryText;
        pen.StrokeWidth = 1.9f;
        pen.StrokeCap = SKStrokeCap.Round;
        pen.StrokeJoin = SKStrokeJoin.Round;
        if (Icons.Find(icon) is { } lines)
            canvas.DrawPath(lines, pen);
    }
}
