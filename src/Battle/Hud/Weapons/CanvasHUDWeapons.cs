/*
 * Turns the player's weapon events into plates on the HUD. An activation adds or replaces the
 * plate of a slot, a switch marks the chosen one, and a loadout reset removes them all; clicks go
 * back out as events. weaponObjects and indexSelected hold the state between events and use the
 * same slot index. Air support is separate: one button, refreshed after events that can change the
 * player's gifts.
 */
namespace Kestrova;

/// <summary>The drone's weapons, in the order of their keys, and what it can call for help.</summary>
public sealed partial class CanvasHUDWeapons : Component
{
    /// <summary>
    /// The order is the priority: with both in stock, AirStrike is offered, and SOLCannon waits
    /// until it is used up.
    /// </summary>
    static readonly GiftType[] airSupportTypes = [GiftType.AirStrike, GiftType.SOLCannon];

    readonly Dictionary<int, CanvasHUDWeaponObject> weaponObjects = [];
    SceneObject row = null!;
    GameSoundScript m_ReadySoundRef = null!;
    GameSoundScript m_OverheatSoundRef = null!;
    Button airSupportButton = null!;
    Badge airSupportCount = null!;
    int indexSelected = -1;

    /// <summary>The air support that Q calls: the first that the player has.</summary>
    static GiftType AvailableAirSupport => Array.Find(airSupportTypes, gift => PersistentDataManager.GetNumGifts($"{gift}") > 0);

    protected override void OnCreated()
    {
        Build();
        Listen(MessageManagerScript.PlayerWeaponActivatedEventList, OnPlayerWeaponActivated);
        Listen(MessageManagerScript.PlayerSwitchWeaponEventList, (index, _, _) => OnPlayerSwitchWeapon(index));
        Listen(MessageManagerScript.PlayerWeaponLoadoutResetEventList, Clear);
        // A lock for a slot without a plate does nothing.
        Listen(MessageManagerScript.PlayerWeaponLockEventList, (index, isLocked) => Find(index)?.Plate.Button.Usable = !isLocked);
        Listen(MessageManagerScript.PlayerFireSpecialWeaponEventList, _ => After(0, ShowAirSupport));   // by then the gift is used up
        Listen(MessageManagerScript.OnInGameCondFtue, _ => ShowAirSupport());   // air support may have been lent
        Listen(MessageManagerScript.OnPlayOverHeatSound, m_OverheatSoundRef.PlaySound);
        Listen(MessageManagerScript.OnPlayReadySound, m_ReadySoundRef.PlaySound);
        ShowAirSupport();
    }

    CanvasHUDWeaponObject? Find(int index) => weaponObjects.GetValueOrDefault(index);

    void OnPlayerWeaponActivated(int index, string weaponPk, SceneObject weapon)
    {
        if (weapon.Get<WeaponScript>() is not { } script)
            return;

        // A slot holds one plate, so the old one goes first; its dictionary entry is overwritten
        // below.
        Find(index)?.Owner.Destroy();
        var record = StaticDataFinder.GetWeapon(weaponPk);
        var type = record?.type ?? WeaponStaticData.WeaponType.Cannon;
        var column = type == WeaponStaticData.WeaponType.Special ? SideColumn : row;
        var plate = column.Weapon(Utility.GetSpriteType(type), NameOf(weaponPk, record), Key.Digit1 + index).Named(weaponPk);
        // Counts the plates with lower keys in the same column, so the order of arrival doesn't
        // matter. With slots 0 and 3 in the row and 1 in the side column, a new slot 2 for the row
        // gets position 1, between the two.
        plate.Owner.MoveToIndex(weaponObjects.Count(pair => pair.Key < index && pair.Value.Owner.Parent == column));
        plate.Button.Tip = $"Label_{type}";
        plate.Button.Clicked += () => MessageManagerScript.PlayerSelectWeaponEvent(index);
        weaponObjects[index] = plate.Owner.Add<CanvasHUDWeaponObject>(entry =>
        {
            entry.Plate = plate;
            entry.Weapon = script;
        });
        // The switch event may have come before this plate existed, or the plate may replace the
        // chosen one.
        if (index == indexSelected)
            plate.Button.IsChosen = true;
    }

    /// <summary>Finds a weapon's name, or a shorter one if it is too long for the plate.</summary>
    static string NameOf(string weaponPk, WeaponStaticData? record) =>
        LocalizationPlatform.GetTranslatedText("Weapon_HUD_" + weaponPk, record?.nameKey ?? "");

    void OnPlayerSwitchWeapon(int index)
    {
        indexSelected = index;
        foreach (var (slot, entry) in weaponObjects)
            entry.Plate.Button.IsChosen = slot == index;
    }

    void Clear()
    {
        foreach (var entry in weaponObjects.Values)
            entry.Owner.Destroy();

        weaponObjects.Clear();
        indexSelected = -1;
    }

    void ShowAirSupport()
    {
        // Without player data the gifts aren't read, and the button is hidden.
        var gift = PersistentDataManager.playerData is null ? GiftType.None : AvailableAirSupport;
        airSupportButton.Owner.Active = gift != GiftType.None;
        if (gift == GiftType.None)
            return;

        airSupportButton.GetBelow<Image>(inactiveToo: true)!.Icon = Utility.GetSpriteType(gift);
        airSupportButton.Tip = $"GiftLabel_{gift}";
        airSupportCount.Value = $"{PersistentDataManager.GetNumGifts($"{gift}")}";
    }
}
