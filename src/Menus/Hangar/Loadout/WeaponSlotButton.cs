namespace Kestrova;

/// <summary>A weapon slot of the drone. It leads to the weapons that fit.</summary>
public sealed partial class WeaponSlotButton : Component
{
    /// <summary>The slot's place in the loadout. Places after the drone's own slots show classes of weapons that it can't carry.</summary>
    public int m_SlotIndex;

    RudidStaticData selectedRudidData = null!;

    /// <summary>The weapon in the slot, or else the first that fits: one of the player's own that the drone doesn't carry yet, if there is any.</summary>
    WeaponStaticData? equipedWeaponData;

    /// <summary>The player's weapons and those on sale that fit the slot.</summary>
    List<WeaponStaticData> weaponsList = [];

    /// <summary>The kind of weapon that fits the slot, now or once it is open.</summary>
    public ESlotType SlotType { get; private set; }

    /// <summary>Whether the slot can take a weapon.</summary>
    public bool IsAvailable => PersistentDataManager.GetWeaponSlotType(selectedRudidData, m_SlotIndex).IsOpen();

    /// <summary>False for a missing slot whose class has no weapons.</summary>
    public bool IsOfUse => IsAvailable || weaponsList.Count > 0;

    string SlotTypeText => LocalizationPlatform.GetTranslatedText(RudidLoadoutStaticData.ConvertSlotTypeToLocalizedKey(SlotType));

    public void Init(RudidStaticData _currentRudidData, ESlotType _solt)
    {
        selectedRudidData = _currentRudidData;
        SlotType = _solt == ESlotType.Locked ? _currentRudidData.SlotTypeAtLastLevel(m_SlotIndex) : _solt;
        weaponsList = StaticDataFinder.GetAllWeapons().FindAll(weapon =>
            (SlotType == ESlotType.Any || weapon.weaponSlotType == SlotType) && (weapon.IsOwned || weapon.IsShown));
        var equipped = StaticDataFinder.GetWeapon($"{PersistentDataManager.GetWeaponInSlot(_currentRudidData.pk, m_SlotIndex)}");
        equipedWeaponData = equipped
            ?? weaponsList.Find(weapon => weapon.IsOwned && !PersistentDataManager.IsWeaponEquippedInAnySlot(_currentRudidData.pk, weapon.pk))
            ?? weaponsList.FirstOrDefault();
        Show(isFilled: equipped != null);
    }

    public void onSlotBtnClick()
    {
        if (!selectedRudidData.IsOwned)
            return;

        if (IsAvailable)
            Open();
        else
            LoadoutAttention.Open("L_Atttention", GearTexts.FillName("L_AttentionBody", selectedRudidData, SlotTypeText), Open, "L_Proceed");
    }

    /// <summary>Shows the weapons for the slot. The advised weapon is chosen if it fits.</summary>
    public void Open()
    {
        var advisedWeapon = weaponsList.Find(item => item == PersistentDataManager.m_RecommendedWeapon);
        var weapon = advisedWeapon ?? equipedWeaponData;
        if (weapon is null)
            return;

        if (IsAvailable)
            PersistentDataManager.SetSelectedSlot(m_SlotIndex);

        PersistentDataManager.DisableSlot = m_SlotIndex;   // the hangar lists weapons for this slot
        MessageManagerScript.OnSelectWeaponSlotBtnEvent(weaponsList, weapon, weapon.weaponPKAsEnum);
        CanvasMenuHanger.Instance?.SwitchToWaponSelectScreen(weapon.weaponPKAsEnum, weapon);
    }
}
