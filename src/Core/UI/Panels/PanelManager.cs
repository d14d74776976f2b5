namespace Kestrova;

/// <summary>Nothing in the game uses this. Hides its panels, and shows the first one.</summary>
public sealed class PanelManager : Component
{
    public Panel[] panels = [];
    public Panel? startupPanel;

    protected override void OnCreated() => activatePanels(false);
    protected override void OnStarted() => startupPanel?.Show();

    public void activatePanels(bool active)
    {
        foreach (var panel in panels)
            panel.Owner.Active = active;
    }
}
