namespace Kestrova;

public static partial class MessageManagerScript
{
    public static readonly Signal PlayerTakeDamageEventList = new();
    public static void PlayerTakeDamageEvent() => PlayerTakeDamageEventList.Raise();

    /// <summary>Raised when a weapon has been created in its slot, and not when the player chooses it.</summary>
    public static readonly Signal<int, string, SceneObject> PlayerWeaponActivatedEventList = new();
    /// <inheritdoc cref="PlayerWeaponActivatedEventList"/>
    public static void PlayerWeaponActivatedEvent(int weaponIndex, string weaponPk, SceneObject weapon) =>
        PlayerWeaponActivatedEventList.Raise(weaponIndex, weaponPk, weapon);

    /// <summary>Raised when the player can't choose a weapon any more, or can again.</summary>
    public static readonly Signal<int, bool> PlayerWeaponLockEventList = new();
    public static void PlayerWeaponLockEvent(int weaponIndex, bool isLocked) =>
        PlayerWeaponLockEventList.Raise(weaponIndex, isLocked);

    /// <summary>Raised just before all weapons are replaced in the middle of a mission.</summary>
    public static readonly Signal PlayerWeaponLoadoutResetEventList = new();
    public static void PlayerWeaponLoadoutResetEvent() => PlayerWeaponLoadoutResetEventList.Raise();

    public static readonly Signal<List<WeaponType>> ChangePlayerWeaponLoadoutEventList = new();
    public static void ChangePlayerWeaponLoadout(List<WeaponType> loadout) =>
        ChangePlayerWeaponLoadoutEventList.Raise(loadout);

    /// <summary>Adds a weapon in the middle of a mission. Nothing raises it.</summary>
    public static readonly Signal<WeaponType, bool> AddPlayerWeaponEventList = new();
    public static void AddPlayerWeapon(WeaponType weaponType, bool isLocked) =>
        AddPlayerWeaponEventList.Raise(weaponType, isLocked);

    /// <summary>Raised once, when the drone gets its flare launcher, and not when it drops flares.</summary>
    public static readonly Signal<SceneObject, bool> PlayerCountermeasureActivatedEventList = new();
    /// <inheritdoc cref="PlayerCountermeasureActivatedEventList"/>
    public static void PlayerCountermeasureActivatedEvent(SceneObject weapon, bool hasFlares) =>
        PlayerCountermeasureActivatedEventList.Raise(weapon, hasFlares);

    /// <summary>Asks the drone to change to the weapon in this slot.</summary>
    public static readonly Signal<int> PlayerSelectWeaponEventList = new();
    /// <inheritdoc cref="PlayerSelectWeaponEventList"/>
    public static void PlayerSelectWeaponEvent(int weaponIndex) => PlayerSelectWeaponEventList.Raise(weaponIndex);

    /// <summary>Raised after the drone has changed to another weapon. <see cref="PlayerSelectWeaponEventList"/> asks for the change.</summary>
    public static readonly Signal<int, SceneObject, WeaponType> PlayerSwitchWeaponEventList = new();
    /// <inheritdoc cref="PlayerSwitchWeaponEventList"/>
    public static void PlayerSwitchWeaponEvent(int index, SceneObject weapon, WeaponType weaponType) =>
        PlayerSwitchWeaponEventList.Raise(index, weapon, weaponType);

    /// <summary>Asks the drone to fire the chosen weapon. Raised when the player pulls the trigger, even if the weapon can't fire yet.</summary>
    public static readonly Signal PlayerFireWeaponEventList = new();
    /// <inheritdoc cref="PlayerFireWeaponEventList"/>
    public static void PlayerFireWeaponEvent() => PlayerFireWeaponEventList.Raise();

    /// <summary>Asks the drone to stop firing. Raised when the player releases the trigger, and when the game takes it from them.</summary>
    public static readonly Signal PlayerStopFiringWeaponEventList = new();
    /// <inheritdoc cref="PlayerStopFiringWeaponEventList"/>
    public static void PlayerStopFiringWeaponEvent() => PlayerStopFiringWeaponEventList.Raise();

    /// <summary>Raised after a flare was fired: how many there were before, so 1 for the last one. 0 when there was none to fire.</summary>
    public static readonly Signal<int> PlayerFiredCountermeasuresEventList = new();
    public static void PlayerFiredCountermeasuresEvent(int currentAmmo) =>
        PlayerFiredCountermeasuresEventList.Raise(currentAmmo);

    /// <summary>Raised when a weapon for several targets has locked on to one more. Nothing listens.</summary>
    public static readonly Signal<SceneObject?> PlayerLockedOntoTargetEventList = new();
    public static void PlayerLockedOntoTarget(SceneObject? target) => PlayerLockedOntoTargetEventList.Raise(target);

    /// <summary>Raised when the drone has been revived. Nothing listens: weapons reload at <see cref="ToggleRudidDeathEventList"/>.</summary>
    public static readonly Signal ReplenishAmmoOnDeathList = new();
    /// <inheritdoc cref="ReplenishAmmoOnDeathList"/>
    public static void ReplenishAmmoOnDeath() => ReplenishAmmoOnDeathList.Raise();

    public static readonly Signal<string> PlayerFireSpecialWeaponEventList = new();
    public static void PlayerFireSpecialWeaponEvent(string specialPk) =>
        PlayerFireSpecialWeaponEventList.Raise(specialPk);

    /// <summary>Raised when the player has used up the last special weapon of a kind. Nothing listens.</summary>
    public static readonly Signal<string, int> DisableSpecialWeaponEventList = new();
    /// <inheritdoc cref="DisableSpecialWeaponEventList"/>
    public static void DisableSpecialWeaponEvent(string specialPk, int buttonIndex) =>
        DisableSpecialWeaponEventList.Raise(specialPk, buttonIndex);

    /// <summary>Raised when the player's drone is lost, and again when it is revived.</summary>
    public static readonly Signal ToggleRudidDeathEventList = new();
    /// <inheritdoc cref="ToggleRudidDeathEventList"/>
    public static void ToggleRudidDeathEvent() => ToggleRudidDeathEventList.Raise();

    /// <summary>Raised when a developer changes how the aim follows a drag.</summary>
    public static readonly Signal onDragValueChnage = new();
    /// <inheritdoc cref="onDragValueChnage"/>
    public static void DragValueChnage() => onDragValueChnage.Raise();

    public static readonly Signal PlayerToggleFLIREventList = new();
    public static void PlayerToggleFLIREvent() => PlayerToggleFLIREventList.Raise();

    public static readonly Signal PlayerFLIROnEventList = new();
    public static void PlayerFLIROnEvent() => PlayerFLIROnEventList.Raise();

    public static readonly Signal PlayerFLIROffEventList = new();
    public static void PlayerFLIROffEvent() => PlayerFLIROffEventList.Raise();

    public static readonly Signal PlayerToggleZOOMEventList = new();
    public static void PlayerToggleZOOMEvent() => PlayerToggleZOOMEventList.Raise();

    public static readonly Signal PlayerZOOMOnEventList = new();
    public static void PlayerZOOMOnEvent() => PlayerZOOMOnEventList.Raise();

    public static readonly Signal<bool> PlayerZOOMOffEventList = new();
    public static void PlayerZOOMOffEvent(bool playSound) => PlayerZOOMOffEventList.Raise(playSound);

    /// <summary>Raised instead of <see cref="PlayerZOOMOffEventList"/> when the chosen weapon can't zoom.</summary>
    public static readonly Signal PlayerZOOMDisableEventList = new();
    public static void PlayerZOOMDisableEvent() => PlayerZOOMDisableEventList.Raise();

    public static readonly Signal<float> CameraShakeEventList = new();
    public static void CameraShakeEvent(float strength) => CameraShakeEventList.Raise(strength);

    public static readonly Signal<bool> CameraBlurEventList = new();
    public static void CameraBlurEvent(bool blur) => CameraBlurEventList.Raise(blur);

    /// <summary>Covers the drone's picture with noise, as if the signal were lost, or clears it. Nothing raises it.</summary>
    public static readonly Signal<bool> StaticRendererEventList = new();
    public static void StaticRendererEvent(bool isOn) => StaticRendererEventList.Raise(isOn);
}
