namespace Kestrova;

/// Makes a panel smaller in a window that is narrower than the design, and a little larger in a wider one.
public sealed class CheckPanelScale : Component
{
    const float Design = 1920 / 1080f, MIN_SIZE = 0.75f, MAX_SIZE = 1.1f;

    /// In a narrower one it keeps its size.
    public bool IsNotRunLowerScale;

    protected override void OnCreated() => UpdateSize();

    public void UpdateSize()
    {
        var scale = Math.Clamp((float)Screen.Width / Screen.Height / Design, IsNotRunLowerScale ? 1 : MIN_SIZE, MAX_SIZE);
        Owner.LocalScale = new(scale);
    }
}
