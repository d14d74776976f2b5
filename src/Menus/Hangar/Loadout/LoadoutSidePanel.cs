namespace Kestrova;

/// <summary>A side of the loadout.</summary>
public sealed class LoadoutSidePanel : CanvasBase
{
    protected override void InitializePanel() => FadeInWhenShown();
}
