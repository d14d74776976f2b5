namespace Kestrova;

/// A screen or a popup.
public abstract class Q_Panel : Component
{
    /// Closes it as a popup.
    public void OnClose() => RUDID_PanelManager.DeactivatePopUp(Owner.Name);
}
