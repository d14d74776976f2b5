namespace Kestrova;

/// <summary>A side of the loadout.</summary>
public sealed class LoadoutSide : CanvasBase
{
    protected override void InitializePanel() => FadeInWhenShown();
}
