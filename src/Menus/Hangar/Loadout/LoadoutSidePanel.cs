namespace Kestrova;

/// <summary>Lets the object that it is added to fade in: the column left or right of the weapon slots.</summary>
public sealed class LoadoutSidePanel : CanvasBase
{
    protected override void InitializePanel() => FadeInWhenShown();
}
