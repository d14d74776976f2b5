/*
 * Drives the weapon details through one field, selectedWeaponData: messages set it through Select,
 * which refreshes the panel, and the buttons then act on it. Members that use it with "!" rely on
 * a weapon having been selected. Buying ends in Equip as well, if the drone has the slot, so both
 * ways of filling a slot share the tier check.
 */
namespace Kestrova;

/// <summary>Details of the weapon that the player looks at, for the slot that is being filled. The panel stands on the right, despite the name.</summary>
public sealed partial class WeaponLeftpanel : BuyEquipedUpgrade
{
    WeaponStaticData? selectedWeaponData;

    static string DronePk => PersistentDataManager.GetCurrentRudidPK();

    protected override GearStaticData? Gear => selectedWeaponData;
    protected override IEnumerable<StatRow> Stats => GearStats.GetRows(selectedWeaponData!);
    protected override bool IsEquipped => PersistentDataManager.IsWeaponEquipped(DronePk, selectedWeaponData!.pk);   // in the selected slot
    protected override int MinLevelsToShowLevel => 3;

    /// <summary>Whether the drone has the slot that the player looks at (<see cref="PersistentDataManager.DisableSlot"/>), so that it can be filled.</summary>
    static bool HasSlot => PersistentDataManager.GetWeaponSlotType(DronePk, PersistentDataManager.DisableSlot).IsOpen();

    /// <summary>
    /// An empty text means that nothing stands in the way.
    /// </summary>
    protected override string Obstacle => HasSlot ? ""
        : LocalizationPlatform.FormatText("L_NoSlotMsg", LocalizationPlatform.GetTranslatedText($"Label_{selectedWeaponData!.type}"));

    /// <summary>
    /// Null when the weapon has no list of stats for a next level, so there is no upgrade to offer.
    /// </summary>
    protected override Action? UpgradeToNextLevel =>
        selectedWeaponData?.GetWeaponLevelStatsList() is { } improvedStats ? () => Upgrade(improvedStats) : null;

    protected override void RegisterListeners()
    {
        base.RegisterListeners();
        Listen(MessageManagerScript.OnWeaponItemClick, (_, weapon) => Select(weapon));
        Listen(MessageManagerScript.OnWeaponSelectionSwitchEvent, (_, weapon) => Select(weapon));
        Listen(MessageManagerScript.OnUnlockWeaponUpgrade, (_, weapon) => Select(weapon));
        Listen(MessageManagerScript.OnWeaponFullUpgrade, Select);
    }

    void Select(WeaponStaticData weapon)
    {
        selectedWeaponData = weapon;
        Refresh();
    }

    void Upgrade(List<WeaponStatType> stats)
    {
        var weapon = selectedWeaponData!;
        PersistentDataManager.UpgradeWeaponStatLevel(weapon, stats, saveImmediate: true);
        // A cannon counts twice, once here and once in the count for all weapons below.
        if (weapon.type == WeaponStaticData.WeaponType.Cannon)
            MessageManagerScript.IncStatEvent("UpgradedCannonFromHangar", 1, UniqueUnitType.None);

        MessageManagerScript.IncStatEvent("UpgradedWeaponFromHangar", 1, UniqueUnitType.None);
    }

    protected override void OnEqupippedBtnClick()
    {
        var weapon = selectedWeaponData!;
        // Reported before the ownership check, so a press on a weapon that isn't owned is reported
        // too.
        Rudid4HVA.InfoRudidWeapon("Equip", weapon, isEquip: true);
        if (!weapon.IsOwned)
            return;

        // Looks at the whole drone, whereas IsEquipped looks at the selected slot alone.
        var isInOtherSlot = PersistentDataManager.WeaponIsEquiped(DronePk, weapon.pk);
        if (!isInOtherSlot)
        {
            Equip(isBought: false);
            return;
        }

        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.EquipWeapon);
        D_Panel_WeaponAblityPopUp.OpenAlreadyCarried();
    }

    /// <summary>
    /// Puts the weapon into the slot if its tier matches the drone's, and otherwise opens a note
    /// and leaves the slot as it was.
    /// </summary>
    void Equip(bool isBought)
    {
        var weapon = selectedWeaponData!;
        var isFitting = PersistentDataManager.isWeaponAndRudidTierMatching(DronePk, weapon.pk);
        if (isFitting)
            PersistentDataManager.EquipWeapon(DronePk, weapon.pk);
        else
            D_Panel_WeaponAblityPopUp.OpenOtherTiers();

        Refresh();
        // A misfit that was just bought still raises the event, but with false as its last
        // argument. A misfit that was already owned raises none, and a fitting weapon passes true
        // only if just bought.
        if (isFitting || isBought)
            MessageManagerScript.OnWeaponEquippedEvent(weapon.weaponPKAsEnum, weapon, isBought && isFitting);
    }

    protected override void OnclickFullUpgrade() => WeaponFullUpgradePopup.Open(selectedWeaponData!);
}
