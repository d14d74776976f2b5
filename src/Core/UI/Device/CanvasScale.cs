namespace Kestrova;

/// <summary>Nothing in the game uses this. Keeps a panel out of the reach of camera holes and round corners at the sides.</summary>
public sealed class CanvasScale : Component
{
    const float BaseHeight = 1080;
    const float MaxCornerWidth = 50;
    const float Gap = 25;

    Vector4 lastSafeArea;

    public Rectangle m_VeiwRect = null!;

    protected override void OnFrame()
    {
        if (AndroidSafeArea.safeArea != lastSafeArea)
            ApplySafeArea(AndroidSafeArea.safeArea);
    }

    /// <summary>Left, bottom, width and height in pixels.</summary>
    public void ApplySafeArea(Vector4 area)
    {
        lastSafeArea = area;
        var width = (float)Screen.Width;
        var height = (float)Screen.Height;
        if (area.Z == width)
            return;

        var canvasWidth = width / height * BaseHeight;
        iPhoneXHandler.HasNotch = true;
        iPhoneXHandler.NotchOffsetX = canvasWidth * area.X / width;
        m_VeiwRect.AnchorMin = new(area.X / width, 1 - (area.Y + area.W) / height);
        m_VeiwRect.AnchorMax = new((area.X + area.Z) / width, 1 - area.Y / height);
        if (area.X > MaxCornerWidth)
            m_VeiwRect.AnchorMax -= new Vector2(Gap / canvasWidth, 0);
    }
}
