using SkiaSharp;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Another colour while the button can't be used. At first a usable one keeps the colour that it was made with.</summary>
public sealed class ButtonTint : UsableWatcher
{
    public SKColor NormalColor;
    public SKColor DisableColor;
    public Image? buttonImage;

    protected override void Show(bool usable, bool isFirst)
    {
        if (!usable || !isFirst)
            buttonImage?.Colour = usable ? NormalColor : DisableColor;
    }
}
