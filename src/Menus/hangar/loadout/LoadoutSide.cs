namespace Kestrova;

/// A side of the loadout.
public sealed class LoadoutSide : CanvasBase
{
    protected override void InitializePanel() => (trans, alphaOn, delayOn) = (PanelTransition.ALPHA, 1, Look.PopupIn);
}
