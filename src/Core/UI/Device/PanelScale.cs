namespace Kestrova;

/// <summary>Nothing in the game uses this. Makes a panel smaller in a window that is narrower than the design, and a little larger in a wider one.</summary>
public abstract class PanelScale : Component
{
    const float DesignAspectRatio = 1920 / 1080f;
    const float MIN_SIZE = 0.75f;
    const float MAX_SIZE = 1.1f;

    (Vector2 Min, Vector2 Max) usual;

    /// <summary>The window's aspect ratio, divided by the design's. Below 1 in a narrower window.</summary>
    protected static float RelativeAspectRatio => (float)Screen.Width / Screen.Height / DesignAspectRatio;

    protected override void OnCreated()
    {
        if (Get<Rectangle>() is { } rectangle)
            usual = (rectangle.AnchorMin, rectangle.AnchorMax);

        UpdateSize();
    }

    public abstract void UpdateSize();

    public void SetScaleValue(float scale) => Owner.LocalScale = new(Math.Clamp(scale, MIN_SIZE, MAX_SIZE));

    /// <summary><see cref="AnchorsEnum.None"/> puts the panel back where it was made.</summary>
    public void SetAncherPos(AnchorsEnum anchor)
    {
        var anchorPoint = new Vector2((int)anchor % 3, (int)anchor / 3) / 2;
        if (Get<Rectangle>() is { } rectangle)
            (rectangle.AnchorMin, rectangle.AnchorMax) = anchor == AnchorsEnum.None ? usual : (anchorPoint, anchorPoint);
    }
}
