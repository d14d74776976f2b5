namespace Kestrova;

partial class CanvasHUDWeapons
{
    /// <summary>Holds the weapons.</summary>
    public SceneObject Dock = null!;

    /// <summary>Holds special weapons that the drone carries.</summary>
    public SceneObject Side = null!;

    void Build()
    {
        row = Dock.Row(10).Named("Plates").Covers();
        special = Dock.HudButton("air-strike", Key.Q, 92, 136).Named("Special");
        special.Owner.Covers();
        special.Clicked += () => MessageManagerScript.PlayerFireSpecialWeaponEvent($"{Special}");
        specialCount = special.Owner.Badge("");
        specialCount.Colour = Look.Text2;
        m_ReadySoundRef = Owner.Voice("reload_done");
        m_OverheatSoundRef = Owner.Voice("overheat");
    }
}
