/*
 * Creates the widgets and sounds that the rest of the class fills and plays: the row of weapon
 * plates, the air support button with its count, and both sounds.
 */
namespace Kestrova;

partial class CanvasHUDWeapons
{
    /// <summary>Holds the weapons.</summary>
    public SceneObject Dock = null!;

    /// <summary>Holds special weapons that the drone carries.</summary>
    public SceneObject SideColumn = null!;

    /// <summary>
    /// Needs Dock to be set, and must run before OnCreated registers the PlaySound methods, as it
    /// creates the sounds they belong to.
    /// </summary>
    void Build()
    {
        row = Dock.Row(10).Named("Plates").KeepUnitMarksAway();
        airSupportButton = Dock.HudButton("air-strike", Key.Q, 92, 136).Named("Special");
        airSupportButton.Owner.KeepUnitMarksAway();
        airSupportButton.Clicked += () => MessageManagerScript.PlayerFireSpecialWeaponEvent($"{AvailableAirSupport}");
        airSupportCount = airSupportButton.Owner.Badge("");
        airSupportCount.Colour = Look.SecondaryText;
        m_ReadySoundRef = Owner.AddSound("reload_done");
        m_OverheatSoundRef = Owner.AddSound("overheat");
    }
}
