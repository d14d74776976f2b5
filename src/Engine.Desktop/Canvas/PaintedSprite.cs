namespace Engine.Desktop;

/// <summary>A graphic's picture in a sheet, with what it was painted for.</summary>
sealed record PaintedSprite(TextureAtlas Sheet, AtlasRegion Place, int Version, float Scale, Vector2 PixelSize, bool IsMirrored,
    int Margin)
{
    /// <summary>The number of the window's last picture that showed the sprite.</summary>
    public long LastFrameNumber;

    /// <summary>A backdrop whose picture can be taken only when all behind it is drawn.</summary>
    public bool WaitsForBackground;

    /// <summary>The graphic is a photo. Reading it takes long, so the rest of its screen is shown first.</summary>
    public bool IsPhoto;

    /// <summary>The sprite's place in the sheet holds its picture already.</summary>
    public bool IsFilled;

    /// <summary>The sprite's place in the sheet belongs to another picture.</summary>
    public bool IsGone;
}
