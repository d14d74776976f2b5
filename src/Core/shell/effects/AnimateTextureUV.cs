namespace Kestrova;

/// Lets a picture run by without end.
public sealed class AnimateTextureUV : Component
{
    public Image? image;
    public bool m_animateUV;

    /// Pictures a second.
    public float moveTextureSpeedX, moveTextureSpeedY;

    Vector2 moved;

    protected override void OnFrame()
    {
        if (image is null || !m_animateUV)
            return;
        moved += new Vector2(moveTextureSpeedX, moveTextureSpeedY) * Time.Delta;
        image.Shift = moved;
    }
}
