using SkiaSharp;

namespace Kestrova;

/// <summary>The way from mission to mission on the map: lit and named as far as the player has come, dotted beyond.</summary>
public sealed class MissionRoute : Graphic
{
    /// <summary>The distance from a mark to its mission's name.</summary>
    const float NameGap = 30;

    /// <summary>The distance from the chosen mission's mark to the plate with its name.</summary>
    const float PlateGap = 46;

    /// <summary>Room that a name leaves around other marks.</summary>
    const float MarkClearance = 24;

    const float NameHeight = 26;

    /// <summary>Added to each side of the chosen mission's name.</summary>
    static readonly Vector2 platePadding = new(22, 11);

    static readonly float[] dashLengths = [4, 11];

    /// <summary>Where a name may stand, the best first.</summary>
    static readonly Vector2[] sides =
        [new(1, 0), new(-1, 0), new(0, 1), new(0, -1), new(0.8f, 0.7f), new(-0.8f, -0.7f), new(0.8f, -0.7f), new(-0.8f, 0.7f)];

    /// <summary>As shares of the map.</summary>
    public Vector2[] Places { get; set => Set(ref field, value); } = [];

    /// <summary>Keys of the names of the missions that were reached.</summary>
    public string[] Names { get; set => Set(ref field, value); } = [];

    /// <summary>The mission whose name stands on a plate; -1 for none.</summary>
    public int Chosen { get; set => Set(ref field, value); } = -1;

    protected override void Paint(Pen pen)
    {
        var places = Array.ConvertAll(Places, place => place * pen.Size);
        var lastReachedIndex = Math.Max(0, Names.Length - 1);
        Draw(pen, places, 0, lastReachedIndex, pen.GetLinePaint(Look.NearBlack.Alpha(0.55f), 9, round: true));
        Draw(pen, places, 0, lastReachedIndex, pen.GetLinePaint(Look.Amber, 4.5f, round: true));
        using var dotted = SKPathEffect.CreateDash(dashLengths, 0);
        var dottedPaint = pen.GetLinePaint(Look.PrimaryText.Alpha(0.7f), 3, round: true);
        dottedPaint.PathEffect = dotted;
        Draw(pen, places, lastReachedIndex, places.Length - 1, dottedPaint);
        dottedPaint.PathEffect = null;   // the pen uses the same paint for all lines

        var usedAreas = new List<SKRect>();
        foreach (var i in Enumerable.Range(0, Names.Length).OrderBy(i => i != Chosen))
            usedAreas.Add(DrawName(pen, places, i, usedAreas));
    }

    static void Draw(Pen pen, Vector2[] places, int from, int to, SKPaint paint)
    {
        if (to <= from)
            return;

        using var builder = new SKPathBuilder();
        builder.MoveTo(places[from].X, places[from].Y);
        foreach (var point in MissionPlaces.Curve(places, from, to))
            builder.LineTo(point.X, point.Y);

        using var path = builder.Detach();
        pen.Canvas.DrawPath(path, paint);
    }

    /// <summary>Writes a name on that side of its mark where it covers least. Returns the room that it takes.</summary>
    SKRect DrawName(Pen pen, Vector2[] places, int index, List<SKRect> usedAreas)
    {
        var words = Translate(Names[index]);
        var isChosen = index == Chosen;
        var (font, gap) = isChosen ? (Font.Emphasis, PlateGap) : (Font.Small, NameGap);
        var half = new Vector2(pen.Width(words, font), NameHeight) / 2 + (isChosen ? platePadding : Vector2.Zero);
        var curve = MissionPlaces.Curve(places, 0, places.Length - 1).ToArray();
        var room = sides.Select(side => places[index] + side * (half + new Vector2(gap)))
            .Select(middle => new SKRect(middle.X - half.X, middle.Y - half.Y, middle.X + half.X, middle.Y + half.Y))
            .MinBy(GetPenalty);
        if (isChosen)
            pen.Box(room, Look.NearBlack.Alpha(0.9f));

        pen.Text(words, room.MidX, room.MidY, font, Look.PrimaryText, 0.5f, outlined: !isChosen);
        return room;

        // A name may hide a part of the route, but should hide no mark or other name, and must stay on the map.
        int GetPenalty(SKRect bounds) => curve.Count(point => SKRect.Inflate(bounds, 6, 6).Contains(point.X, point.Y))
            + 100 * places.Count(place => place != places[index] && SKRect.Inflate(bounds, MarkClearance, MarkClearance).Contains(place.X, place.Y))
            + 100 * usedAreas.Count(bounds.IntersectsWith) + (SKRect.Inflate(pen.Bounds, -8, -8).Contains(bounds) ? 0 : 1000);
    }
}
