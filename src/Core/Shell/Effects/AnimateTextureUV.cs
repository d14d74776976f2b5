namespace Kestrova;

/// <summary>Scrolls a picture without end.</summary>
public sealed class AnimateTextureUV : Component
{
    public Image? image;
    public bool m_animateUV;

    /// <summary>In widths of the picture a second.</summary>
    public float moveTextureSpeedX;

    /// <summary>In heights of the picture a second.</summary>
    public float moveTextureSpeedY;

    Vector2 shift;

    protected override void OnFrame()
    {
        if (image is null || !m_animateUV)
            return;

        shift += new Vector2(moveTextureSpeedX, moveTextureSpeedY) * Time.Delta;
        image.TileOffset = shift;
    }
}
