namespace Kestrova;

/// A weapon slot of the drone. It leads to the weapons that fit.
public sealed partial class WeaponSlotButton : Component
{
    /// Its place in the loadout. Places that the drone doesn't have show what it lacks.
    public int m_SlotIndex;

    RudidStaticData selectedRudidData = null!;
    ESlotType weaponSlotName;

    /// In the slot, or the first that could be.
    WeaponStaticData? equipedWeaponData;

    /// Those of the player and those on sale.
    List<WeaponStaticData> weaponsList = [];

    /// Whether it can take a weapon.
    public bool IsAvailable => PersistentDataManager.GetWeaponSlotType(selectedRudidData, m_SlotIndex) >= ESlotType.Cannon;

    /// What it takes once it is open.
    ESlotType Later => selectedRudidData.GetLoadoutSlotType(m_SlotIndex,
        PersistentDataManager.GetRudidLoadoutLevel(selectedRudidData.pk) + 1);

    /// A class without weapons needs no slot.
    public bool IsOfUse => IsAvailable || weaponsList.Count > 0;

    public void Init(RudidStaticData _currentRudidData, ESlotType _solt)
    {
        (selectedRudidData, weaponSlotName) = (_currentRudidData, _solt);
        var takes = _solt == ESlotType.Locked ? Later : _solt;
        weaponsList = StaticDataFinder.GetAllWeapons().FindAll(weapon =>
            (takes == ESlotType.Any || weapon.weaponSlotType == takes) && (weapon.IsOwned || weapon.IsShown));
        var carried = StaticDataFinder.GetWeapon($"{PersistentDataManager.GetWeaponInSlot(_currentRudidData.pk, m_SlotIndex)}");
        equipedWeaponData = carried ?? weaponsList.FirstOrDefault();
        Show(isFilled: carried != null);
    }

    public void onSlotBtnClick()
    {
        if (!selectedRudidData.IsOwned)
            return;
        if (IsAvailable)
        {
            PersistentDataManager.SetSelectedSlot(m_SlotIndex);
            Open(PersistentDataManager.m_RecommendedSlot == WeaponStaticData.WeaponType.None ? equipedWeaponData
                : PersistentDataManager.m_RecommendedWeapon ?? equipedWeaponData);
        }
        else
            LoadoutAttention.Open("L_Atttention", GearTexts.About("L_AttentionBody", selectedRudidData, Kind),
                () => Open(equipedWeaponData), "L_Proceed");
    }

    string Kind => LocalizationPlatform.GetTranslatedText(RudidLoadoutStaticData.ConvertSlotTypeToLocalizedKey(weaponSlotName));

    void Open(WeaponStaticData? weapon)
    {
        if (weapon is null)
            return;
        PersistentDataManager.DisableSlot = m_SlotIndex;
        MessageManagerScript.OnSelectWeaponSlotBtnEvent(weaponsList, weapon, weapon.weaponPKAsEnum);
        CanvasMenuHanger.Instance?.SwitchToWaponSelectScreen(weapon.weaponPKAsEnum, weapon);
    }
}
