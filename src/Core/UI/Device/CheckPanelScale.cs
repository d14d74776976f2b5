namespace Kestrova;

/// <summary>Nothing in the game uses this. A panel that may also move to another place in a narrow window.</summary>
public sealed class CheckPanelScale : PanelScale
{
    /// <summary>Where the panel stands while the window is narrow. Other windows leave it where it was made.</summary>
    public AnchorsEnum enumVal = AnchorsEnum.None;

    public override void UpdateSize()
    {
        SetAncherPos(RelativeAspectRatio < 1 ? enumVal : AnchorsEnum.None);
        SetScaleValue(RelativeAspectRatio);
    }
}
