namespace Kestrova;

partial class CanvasHUDWeapons
{
    void Build()
    {
        var plates = Owner.Row(10).Left(452).Bottom(40).Named("Plates");
        row = plates.Row(10).Named("Weapons");
        leftColumn = Owner.Column(10).Left(40).Bottom(232).Named("Specials");
        special = plates.HudButton("air-strike", Key.Q, 92, 136).Named("Special");
        special.Clicked += () => MessageManagerScript.PlayerFireSpecialWeaponEvent($"{Special}");
        specialCount = special.Owner.Badge("");
        specialCount.Colour = Look.Text2;
        (m_ReadySoundRef, m_OverheatSoundRef) = (Owner.Voice("reload_done"), Owner.Voice("overheat"));
    }
}
