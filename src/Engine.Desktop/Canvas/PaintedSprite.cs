namespace Engine.Desktop;

/// A graphic's picture in a sheet, with what it was painted for.
sealed record PaintedSprite(Sheet Sheet, SheetPlace Place, int Version, float Scale, Vector2 Pixels, bool IsMirrored,
    int Margin)
{
    public long UsedAt;

    /// A backdrop whose picture can be taken only when all behind it is drawn.
    public bool IsAwaited;

    /// The graphic is a photo. Reading it takes long, so the rest of its screen is shown first.
    public bool IsPhoto;

    /// The sprite's place in the sheet holds its picture already.
    public bool IsFilled;

    /// The sprite's place in the sheet belongs to another picture.
    public bool IsGone;
}
