namespace Kestrova;

partial class CanvasHUDWeapons
{
    /// <summary>Where the weapons stand, and where the special ones do.</summary>
    public SceneObject Dock = null!, Side = null!;

    void Build()
    {
        row = Dock.Row(10).Named("Plates").Covers();
        special = Dock.HudButton("air-strike", Key.Q, 92, 136).Named("Special");
        special.Owner.Covers();
        special.Clicked += () => MessageManagerScript.PlayerFireSpecialWeaponEvent($"{Special}");
        specialCount = special.Owner.Badge("");
        specialCount.Colour = Look.Text2;
        (m_ReadySoundRef, m_OverheatSoundRef) = (Owner.Voice("reload_done"), Owner.Voice("overheat"));
    }
}
