/*
 * Fills the gear list when a weapon slot is selected, and passes a clicked weapon on as a message
 * instead of equipping it here.
 */
namespace Kestrova;

/// <summary>The weapons that fit the slot which the player fills.</summary>
public sealed class WeaponSelectionPanel : GearList
{
    /// <summary>
    /// One weapon of another type is enough to turn the heading into Label_Any.
    /// </summary>
    protected override void OnCreated() => Listen(MessageManagerScript.OnSelectWeaponSlotBtnAction, (weapons, chosen, _) =>
        Fill(weapons.TrueForAll(weapon => weapon.type == chosen.type) ? $"Label_{chosen.type}" : "Label_Any", weapons, chosen));

    protected override bool IsEquipped(GearStaticData gear) =>
        PersistentDataManager.IsWeaponEquippedInAnySlot(PersistentDataManager.GetCurrentRudidPK(), gear.pk);

    protected override void Choose(GearStaticData gear) =>
        MessageManagerScript.OnWeaponItemClickEvent(((WeaponStaticData)gear).weaponPKAsEnum, (WeaponStaticData)gear);
}
