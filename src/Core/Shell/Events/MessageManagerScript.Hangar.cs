namespace Kestrova;

public static partial class MessageManagerScript
{
    /// <summary>Raised after a booster was chosen for the next missions, or left behind. The value is its <see cref="GiftType"/> as a number.</summary>
    public static readonly Signal<int> EquipBoosterEventList = new();
    /// <inheritdoc cref="EquipBoosterEventList"/>
    public static void EquipBooster(int slotIndex) => EquipBoosterEventList.Raise(slotIndex);

    /// <summary>Raised when the player clicks to take a booster along, or to leave it behind. The value is its <see cref="GiftType"/> as a number.</summary>
    public static readonly Signal<int> EquipEnhancementEvent = new();
    /// <inheritdoc cref="EquipEnhancementEvent"/>
    public static void EquipEnhancement(int slotIndex) => EquipEnhancementEvent.Raise(slotIndex);

    /// <summary>Raised when the player clicks a drone in the list of drones.</summary>
    public static readonly Signal<RudidType, RudidStaticData> OnRudidSlotItemClick = new();
    /// <inheritdoc cref="OnRudidSlotItemClick"/>
    public static void OnRudidSlotItemClickEvent(RudidType type, RudidStaticData data) =>
        OnRudidSlotItemClick.Raise(type, data);

    /// <summary>Raised when the screen for choosing a drone opens, with the drone that it shows first. <see cref="OnRudidSlotItemClick"/> tells the choice.</summary>
    public static readonly Signal<RudidType, RudidStaticData> OnRudidSelectionSwitchEvent = new();
    /// <inheritdoc cref="OnRudidSelectionSwitchEvent"/>
    public static void OnRudidSelectionSwitch(RudidType type, RudidStaticData data) =>
        OnRudidSelectionSwitchEvent.Raise(type, data);

    public static readonly Signal<RudidType, RudidStaticData, bool> OnRudidEquipped = new();
    public static void OnRudidEquippedEvent(RudidType type, RudidStaticData data, bool bought) =>
        OnRudidEquipped.Raise(type, data, bought);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<RudidType, RudidStaticData> OnUnlockRudidUpgrade = new();
    public static void OnUnlockRudidUpgradeAfterPurchase(RudidType type, RudidStaticData data) =>
        OnUnlockRudidUpgrade.Raise(type, data);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal OnRudidRefershList = new();
    public static void OnRudidRefershListEvent() => OnRudidRefershList.Raise();

    /// <summary>
    /// Raised after the player has bought all remaining levels of a drone at once. A single level, even the last, raises
    /// <see cref="OnReturnUpgradeCallBack"/> instead.
    /// </summary>
    public static readonly Signal<RudidStaticData> OnRudidFullUpgrade = new();
    /// <inheritdoc cref="OnRudidFullUpgrade"/>
    public static void OnRudidFullUpgradeEvent(RudidStaticData data) => OnRudidFullUpgrade.Raise(data);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<SceneObject> OnRudidSelctionAction = new();
    public static void OnRudidSelctionEvent(SceneObject parent) => OnRudidSelctionAction.Raise(parent);

    /// <summary>Raised when a weapon was equipped or bought. The last value is true only after both: a bought weapon that doesn't fit the drone isn't equipped.</summary>
    public static readonly Signal<WeaponType, WeaponStaticData, bool> OnWeaponEquipped = new();
    public static void OnWeaponEquippedEvent(WeaponType type, WeaponStaticData data, bool isBoughtAndEquipped) =>
        OnWeaponEquipped.Raise(type, data, isBoughtAndEquipped);

    /// <summary>Raised when the weapons for a slot are shown, with the weapon that is shown first. <see cref="OnWeaponItemClick"/> tells the choice.</summary>
    public static readonly Signal<WeaponType, WeaponStaticData> OnWeaponSelectionSwitchEvent = new();
    /// <inheritdoc cref="OnWeaponSelectionSwitchEvent"/>
    public static void OnWeaponSelectionSwitch(WeaponType type, WeaponStaticData data) =>
        OnWeaponSelectionSwitchEvent.Raise(type, data);

    /// <summary>Raised when the player clicks a weapon in the list of weapons.</summary>
    public static readonly Signal<WeaponType, WeaponStaticData> OnWeaponItemClick = new();
    /// <inheritdoc cref="OnWeaponItemClick"/>
    public static void OnWeaponItemClickEvent(WeaponType type, WeaponStaticData data) =>
        OnWeaponItemClick.Raise(type, data);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<SceneObject> OnWeaponSelctionAction = new();
    public static void OnWeaponSelctionEvent(SceneObject parent) => OnWeaponSelctionAction.Raise(parent);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<int, ESlotType, WeaponType, WeaponStaticData> onWeaponLoadoutSlotClick = new();
    public static void onWeaponLoadoutSlotClickEvent(int slotIndex, ESlotType slot, WeaponType weapon,
        WeaponStaticData data) =>
        onWeaponLoadoutSlotClick.Raise(slotIndex, slot, weapon, data);

    public static readonly Signal<List<WeaponStaticData>, WeaponStaticData, WeaponType>
        OnSelectWeaponSlotBtnAction = new();
    public static void OnSelectWeaponSlotBtnEvent(List<WeaponStaticData> weapons, WeaponStaticData data,
        WeaponType weaponType) =>
        OnSelectWeaponSlotBtnAction.Raise(weapons, data, weaponType);

    /// <summary>Raised after the player has bought a weapon. No upgrade becomes available, despite the name.</summary>
    public static readonly Signal<WeaponType, WeaponStaticData> OnUnlockWeaponUpgrade = new();
    /// <inheritdoc cref="OnUnlockWeaponUpgrade"/>
    public static void OnUnlockWeaponUpgradeAfterPurchase(WeaponType type, WeaponStaticData data) =>
        OnUnlockWeaponUpgrade.Raise(type, data);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<WeaponType> OnWeaponRefershList = new();
    public static void OnWeaponRefershListEvent(WeaponType type) => OnWeaponRefershList.Raise(type);

    /// <summary>
    /// Raised after the player has bought all remaining levels of a weapon at once. A single level, even the last, raises
    /// <see cref="OnReturnUpgradeCallBack"/> instead.
    /// </summary>
    public static readonly Signal<WeaponStaticData> OnWeaponFullUpgrade = new();
    /// <inheritdoc cref="OnWeaponFullUpgrade"/>
    public static void OnWeaponFullUpgradeEvent(WeaponStaticData data) => OnWeaponFullUpgrade.Raise(data);

    /// <summary>Raised when an item that can be upgraded is shown. Nothing listens.</summary>
    public static readonly Signal<IStaticJsonGameData> OnShowNextLevelStats = new();
    public static void OnShowNextLevelStatsEvent(IStaticJsonGameData data) => OnShowNextLevelStats.Raise(data);

    /// <summary>Raised when the player wants to buy the next level of a drone or weapon.</summary>
    public static readonly Signal<IStaticJsonGameData, Currency> OnUpgradeNextLevelStats = new();
    /// <inheritdoc cref="OnUpgradeNextLevelStats"/>
    public static void OnUpgradeNextLevelStatsEvent(IStaticJsonGameData data, Currency cost) =>
        OnUpgradeNextLevelStats.Raise(data, cost);

    /// <summary>Raised after a drone or weapon was upgraded by one level.</summary>
    public static readonly Signal<IStaticJsonGameData> OnReturnUpgradeCallBack = new();
    /// <inheritdoc cref="OnReturnUpgradeCallBack"/>
    public static void OnReturnUpgradeCallBackEvent(IStaticJsonGameData data) => OnReturnUpgradeCallBack.Raise(data);
}
