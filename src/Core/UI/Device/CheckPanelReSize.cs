namespace Kestrova;

/// <summary>Nothing in the game uses this. A panel that may also keep its size in a narrow window.</summary>
public sealed class CheckPanelReSize : PanelScale
{
    public bool IsNotRunLowerScale;

    public override void UpdateSize() => SetScaleValue(IsNotRunLowerScale ? MathF.Max(1, RelativeAspectRatio) : RelativeAspectRatio);
}
