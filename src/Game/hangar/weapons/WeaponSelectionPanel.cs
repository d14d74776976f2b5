namespace Kestrova;

/// The weapons that fit the slot which the player fills.
public sealed class WeaponSelectionPanel : GearList
{
    protected override void OnCreated() => Listen(MessageManagerScript.OnSelectWeaponSlotBtnAction, (weapons, chosen, _) =>
        Fill(RudidLoadoutStaticData.ConvertSlotTypeToLocalizedKey(chosen.weaponSlotType), weapons, chosen));

    protected override void Choose(GearStaticData gear) =>
        MessageManagerScript.OnWeaponItemClickEvent(((WeaponStaticData)gear).weaponPKAsEnum, (WeaponStaticData)gear);
}
