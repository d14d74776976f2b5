namespace Kestrova;

/// <summary>A side of the loadout.</summary>
public sealed class LoadoutSide : CanvasBase
{
    protected override void InitializePanel()
    {
        trans = PanelTransition.ALPHA;
        alphaOn = 1;
        delayOn = Look.PopupInTime;
    }
}
