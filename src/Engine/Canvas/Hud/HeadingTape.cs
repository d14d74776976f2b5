using SkiaSharp;

namespace Engine;

/// <summary>
/// The direction of the view on a tape that runs past a mark. The tape is made of short pieces that slide and fade, so that
/// turning costs next to no painting.
/// </summary>
public sealed class HeadingTape : Graphic, ISized
{
    /// <summary>Degrees that a piece covers.</summary>
    const int PieceDegrees = 5;

    /// <summary>Degrees to each side at which the tape has faded away.</summary>
    const int VisibleDegrees = 20;

    const float UnitsPerDegree = 16;

    static readonly Font labelFont = new(20, Weight.SemiBold);
    static readonly Font middleFont = new(26, Weight.Bold);

    readonly Piece[] pieces = new Piece[2 * VisibleDegrees / PieceDegrees + 1];

    /// <summary>Degrees, 0 is north.</summary>
    public float Heading;

    int RoundedHeading { get; set => Set(ref field, value); }

    Vector2 ISized.Measure(float width) => new(80, 68);

    protected internal override void OnCreated()
    {
        Rect.IsNeverMirrored = true;
        for (var i = 0; i < pieces.Length; i++)
            pieces[i] = Owner.Box("Piece").Size(PieceDegrees * UnitsPerDegree, 60).Top(0).Add<Piece>();
    }

    protected internal override void OnAfterFrame()
    {
        RoundedHeading = (int)MathF.Round(Heading);
        var first = (int)MathF.Round(Heading / PieceDegrees) - pieces.Length / 2;
        for (var number = first; number < first + pieces.Length; number++)
            pieces[Wrap(number, pieces.Length)].Show(number * PieceDegrees, number * PieceDegrees - Heading);
    }

    protected internal override void Paint(Pen pen)
    {
        var centre = pen.Size.X / 2;
        foreach (var paint in new[] { pen.GetLinePaint(SKColors.Black.Alpha(0.6f), 3), pen.GetFillPaint(Look.Amber) })
            pen.Path([new(centre - 8, 1), new(centre + 8, 1), new(centre, 10)], paint);

        pen.Text($"{Wrap(RoundedHeading, 360)}°", centre, 48, middleFont, Look.PrimaryText, 0.5f, outlined: true);
    }

    static int Wrap(int number, int circle) => (number % circle + circle) % circle;

    sealed class Piece : Graphic
    {
        CanvasGroup group = null!;

        /// <summary>The degree that stands under its long stroke, if any.</summary>
        int? Label { get; set => Set(ref field, value); }

        protected internal override void OnCreated() => group = Owner.Add<CanvasGroup>();

        public void Show(int degree, float offset)
        {
            Label = degree % 10 == 0 && MathF.Abs(offset) > 4 ? Wrap(degree, 360) : null;
            Owner.LocalPosition = new(offset * UnitsPerDegree, 0, 0);
            group.Alpha = Math.Clamp(2.5f * (1 - MathF.Abs(offset) / VisibleDegrees), 0, 1);
        }

        protected internal override void Paint(Pen pen)
        {
            for (var degree = -PieceDegrees / 2; degree <= PieceDegrees / 2; degree++)
            {
                var x = pen.Size.X / 2 + degree * UnitsPerDegree;
                var height = degree == 0 ? 16 : 8;
                pen.Box(Pen.Rect(x - 2.5f, 11.5f, 5, height + 3), SKColors.Black.Alpha(0.55f), 0);
                pen.Box(Pen.Rect(x - 1, 13, 2, height), Look.PrimaryText, 0);
            }

            pen.Text($"{Label}", pen.Size.X / 2, 46, labelFont, Look.PrimaryText, 0.5f, outlined: true);
        }
    }
}
