namespace Kestrova;

/// Makes a panel smaller in a window that is narrower than the design, and a little larger in a wider one.
public sealed class CheckPanelScale : Component
{
    const float Design = 1920 / 1080f, MIN_SIZE = 0.75f, MAX_SIZE = 1.1f;

    /// In a narrower one it keeps its size.
    public bool IsNotRunLowerScale;

    /// In a narrower one it stands here instead.
    public AnchorsEnum enumVal = AnchorsEnum.None;

    (Vector2 Min, Vector2 Max) usual;

    protected override void OnCreated()
    {
        if (Get<Rectangle>() is { } rectangle)
            usual = (rectangle.AnchorMin, rectangle.AnchorMax);
        UpdateSize();
    }

    public void UpdateSize()
    {
        var scale = (float)Screen.Width / Screen.Height / Design;
        SetAncherPos(scale < 1 ? enumVal : AnchorsEnum.None);
        Owner.LocalScale = new(Math.Clamp(scale, IsNotRunLowerScale ? 1 : MIN_SIZE, MAX_SIZE));
    }

    /// None is where it was made.
    public void SetAncherPos(AnchorsEnum place)
    {
        var at = new Vector2((int)place % 3, (int)place / 3) / 2;
        if (Get<Rectangle>() is { } rectangle)
            (rectangle.AnchorMin, rectangle.AnchorMax) = place == AnchorsEnum.None ? usual : (at, at);
    }
}
