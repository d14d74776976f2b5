namespace Kestrova;

/// Links a unit to its marker.
public sealed class UIUnitScript : Component
{
    public bool m_OnScreen;
    public UIUnitIdentScript? m_IdentMarker { get => field.Live(); set; }

    public void DisableBuildingReticle() { }
    public void ShowScoutAlert() { }
    public void HideScoutAlert() { }
    public void SetGatherActive(ResourceTriggerScript trigger, bool active) { }
}
