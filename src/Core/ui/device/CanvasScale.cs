namespace Kestrova;

/// Nothing in the game uses this. Keeps a panel out of the reach of camera holes and round corners at the sides.
public sealed class CanvasScale : Component
{
    const float BaseHeight = 1080, WidestCorner = 50, Gap = 25;

    Vector4 lastSafeArea;

    public Rectangle m_VeiwRect = null!;

    protected override void OnFrame()
    {
        if (AndroidSafeArea.safeArea != lastSafeArea)
            ApplySafeArea(AndroidSafeArea.safeArea);
    }

    /// Left, bottom, width and height in pixels.
    public void ApplySafeArea(Vector4 area)
    {
        lastSafeArea = area;
        var (width, height) = ((float)Screen.Width, (float)Screen.Height);
        if (area.Z == width)
            return;
        var room = width / height * BaseHeight;
        (iPhoneXHandler.HasNotch, iPhoneXHandler.NotchOffsetX) = (true, room * area.X / width);
        m_VeiwRect.AnchorMin = new(area.X / width, 1 - (area.Y + area.W) / height);
        m_VeiwRect.AnchorMax = new((area.X + area.Z) / width, 1 - area.Y / height);
        if (area.X > WidestCorner)
            m_VeiwRect.AnchorMax -= new Vector2(Gap / room, 0);
    }
}
