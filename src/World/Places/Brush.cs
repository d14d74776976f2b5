namespace Kestrova.World;

/// <summary>Paints on the ground: what lies there from the start, and the marks of battle.</summary>
public static class Brush
{
    /// <summary>Numbers are those of the shader that paints.</summary>
    enum Kind { Asphalt = 1, Track, Field, Shade, Crater, Stain, Tyres, Paving, RiverBed, ShellMark }

    const float AsphaltSoftness = 0.04f;
    const float RiverBedSoftness = 0.15f;
    const float GravelSoftness = 0.45f;
    const float WornSoftness = 0.35f;
    const float SoilSoftness = 0.5f;
    const float CropSoftness = 0.7f;
    const float GrassSoftness = 1;
    const uint Soot = 0x1a1612;

    /// <summary>Strokes are this many times wider than the road, as their edges fade away.</summary>
    const float StrokeWidthFactor = 1.25f;

    /// <summary><paramref name="marks"/> is the share of the white lines that is left.</summary>
    public static void Road(this Ground ground, Vector2[] path, float width, uint colour, float marks = 1) =>
        ground.PaintAlong(Kind.Asphalt, path, width * StrokeWidthFactor, colour, 1, marks, AsphaltSoftness);

    public static void Track(this Ground ground, Vector2[] path, float width, uint colour, float opacity = 1) =>
        ground.PaintAlong(Kind.Track, path, width * StrokeWidthFactor, colour, opacity, 1, GravelSoftness);

    public static void TyreMarks(this Ground ground, Vector2[] path, float width, uint colour, float opacity) =>
        ground.PaintAlong(Kind.Tyres, path, width, colour, opacity, 1, WornSoftness);

    public static void RiverBed(this Ground ground, Vector2[] path, float width, uint colour) =>
        ground.PaintAlong(Kind.RiverBed, path, width * StrokeWidthFactor, colour, 1, 1, RiverBedSoftness);

    /// <summary>A field whose rows run along its depth, <paramref name="rowSpacing"/> metres apart.</summary>
    public static void Field(this Ground ground, MapRectangle spot, uint colour, float rowSpacing = 1.5f) =>
        ground.Stamp(Kind.Field, spot, colour, 0.92f, new(spot.HalfWidth, spot.HalfDepth, rowSpacing), CropSoftness);

    /// <summary>Square slabs, <paramref name="slabWidth"/> metres wide.</summary>
    public static void Paving(this Ground ground, MapRectangle spot, uint colour, float slabWidth = 2) =>
        ground.Stamp(Kind.Paving, spot, colour, 1, new(spot.HalfWidth, spot.HalfDepth, slabWidth), WornSoftness);

    /// <summary>Paints a rectangle with a sharp edge: lines on a street, rugs, rails.</summary>
    public static void Mark(this Ground ground, MapRectangle spot, uint colour, float opacity) => ground.PaintRectangle(spot, colour, opacity, edgeWidth: 0.2f, AsphaltSoftness);

    /// <summary>Paints a line with sharp edges along a path.</summary>
    public static void Line(this Ground ground, Vector2[] path, float width, uint colour, float opacity)
    {
        foreach (var (from, to) in path.Zip(path.Skip(1)))
        {
            var middle = (from + to) / 2;
            var segment = to - from;
            ground.Mark(new(middle.X, middle.Y, width / 2, segment.Length() / 2, float.RadiansToDegrees(MathF.Atan2(segment.X, segment.Y))), colour, opacity);
        }
    }

    /// <summary>Ground where grass and weeds have come up.</summary>
    public static void Weeds(this Ground ground, MapRectangle spot, uint colour, float opacity) =>
        ground.Stamp(Kind.Stain, spot, colour, opacity, default, GrassSoftness);

    /// <summary>Dust, drifts, oil, puddles of light.</summary>
    public static void Stain(this Ground ground, MapRectangle spot, uint colour, float opacity) =>
        ground.Stamp(Kind.Stain, spot, colour, opacity, default, SoilSoftness);

    /// <summary>Paints a rectangle, and around it an edge that fades away: ground of another kind, or dirt and shade at the foot of something.</summary>
    public static void PaintRectangle(this Ground ground, MapRectangle spot, uint colour, float opacity, float edgeWidth, float groundSoftness = SoilSoftness)
    {
        var outer = spot with { HalfWidth = spot.HalfWidth + edgeWidth, HalfDepth = spot.HalfDepth + edgeWidth };
        ground.Stamp(Kind.Shade, outer, colour, opacity, new(outer.HalfWidth, outer.HalfDepth, edgeWidth), groundSoftness);
    }

    /// <summary>Dirt and shade around the solid blocks of a building.</summary>
    public static void ShadeFoot(this Ground ground, string building, Vector3 position, float yaw, float opacity = 0.5f)
    {
        foreach (var block in Solids.GetBlocks(building))
            ground.PaintRectangle(block.ToMapRectangle(position.X, position.Z, yaw), 0x241c14, opacity, edgeWidth: 3.6f);
    }

    /// <summary>The crater of a blast. <paramref name="radius"/> includes the earth and soot around it; each <paramref name="form"/> looks different.</summary>
    public static void Crater(this Ground ground, Vector3 position, float radius, float form = 0, float opacity = 0.95f) =>
        ground.Stamp(Kind.Crater, new(position.X, position.Z, radius, radius), Soot, opacity, new(form, 0, 0), SoilSoftness);

    /// <summary>The crater of a small shell. There are hundreds, so it is hardly more than a pock with some dust around.</summary>
    public static void ShellMark(this Ground ground, Vector3 position, float radius, float form = 0) =>
        ground.Stamp(Kind.ShellMark, new(position.X, position.Z, radius, radius), Soot, opacity: 1, new(form, 0, 0), SoilSoftness);

    static void PaintAlong(
        this Ground ground, Kind kind, Vector2[] path, float width, uint colour, float opacity, float marks, float groundSoftness)
    {
        var corners = new List<PaintVertex>();
        var along = 0f;
        for (var i = 0; i + 1 < path.Length; i++)
        {
            var next = along + Vector2.Distance(path[i], path[i + 1]);
            var side = GetSideDirection(path, i) * width / 2;
            var nextSide = GetSideDirection(path, i + 1) * width / 2;
            var right = CreateVertex(i, -side, -1, along);
            var left = CreateVertex(i, side, 1, along);
            var nextLeft = CreateVertex(i + 1, nextSide, 1, next);
            var nextRight = CreateVertex(i + 1, -nextSide, -1, next);
            corners.AddRange([right, left, nextLeft, right, nextLeft, nextRight]);
            along = next;
        }

        ground.Strokes.Add(new(groundSoftness, [.. corners]));

        PaintVertex CreateVertex(int point, Vector2 aside, float side, float along) => new()
        {
            Position = path[point] + aside, PositionInStroke = new(side, along), KindAndMeasures = new((float)kind, marks, width, 0),
            Colour = ToColour(colour, point == 0 || point == path.Length - 1 ? 0 : opacity),   // its ends fade away
        };
    }

    static Vector2 GetSideDirection(Vector2[] path, int i)
    {
        var along = Vector2.Normalize(path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)]);
        return new(-along.Y, along.X);
    }

    static void Stamp(this Ground ground, Kind kind, MapRectangle spot, uint colour, float opacity, Vector3 measures, float groundSoftness)
    {
        PaintVertex CreateCorner(float x, float z) => new()
        {
            Position = spot.GetPointAtFraction(x, z), PositionInStroke = new(x, z), Colour = ToColour(colour, opacity),
            KindAndMeasures = new((float)kind, measures.X, measures.Y, measures.Z),
        };
        ground.Strokes.Add(new(groundSoftness,
            [CreateCorner(-1, -1), CreateCorner(1, -1), CreateCorner(1, 1), CreateCorner(-1, -1), CreateCorner(1, 1), CreateCorner(-1, 1)]));
    }

    static Vector4 ToColour(uint rgb, float opacity) =>
        new Vector4(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255, opacity * 255) / 255;
}
