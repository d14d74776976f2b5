namespace Kestrova;

/// <summary>Which weapon the unit has in hand.</summary>
public sealed partial class AIWeaponControllerScript
{
    const float SwitchTime = 2;

    public bool m_isHavingMoreThanOneWeapon;
    public bool m_isHavingSoundObjectWeapon;

    /// <summary>A lure that the unit has thrown still makes noise.</summary>
    public bool m_isSoundObjectActive;

    bool isWeaponSwitchInProgress;

    StructWeaponData? LureWeapon =>
        m_WeaponList.Find(weapon => weapon.m_CharacterWeaponType == CharacterWeaponType.SoundObject);

    public void CheckWeaponInventory()
    {
        if (m_WeaponList.Count < 2)
            return;

        m_isHavingMoreThanOneWeapon = true;
        m_isHavingSoundObjectWeapon = LureWeapon != null;
        SwitchWeapon(0);
    }

    public void SwitchWeapon(int index)
    {
        if (index < m_WeaponList.Count)
            SwitchWeapon(m_WeaponList[index]);
    }

    public void SwitchWeapon(StructWeaponData data)
    {
        if (m_Weapon != null)
        {
            Unsubscribe();
            CeaseFire();
        }

        m_CharacterWeaponType = data.m_CharacterWeaponType;
        m_Range = data.m_Range;
        m_ReloadIdle = data.m_ReloadIdle;
        m_WeaponRef = data.m_WeaponRef;
        m_MuzzleRef = data.m_MuzzleRef;
        m_WeaponRenderer = data.m_WeaponRenderer;
        m_Weapon = data.m_Weapon;
        Subscribe();
        if (m_WeaponRef is { } weapon)
            SetWeaponLayer(weapon);

        Send("OnWeaponSwitch");
    }

    void Subscribe()
    {
        if (m_Weapon is not { } weapon)
            return;

        weapon.WeaponReadyEventList += OnWeaponReady;
        weapon.WeaponReloadedEventList += OnWeaponReloaded;
    }

    void Unsubscribe()
    {
        if (m_Weapon is not { } weapon)
            return;

        weapon.WeaponReadyEventList -= OnWeaponReady;
        weapon.WeaponReloadedEventList -= OnWeaponReloaded;
    }

    void OnWeaponReloaded(SceneObject weapon) => CeaseFire();

    void OnWeaponReady(SceneObject weapon)
    {
        CeaseFire();   // the next look at the target starts it again
        if (m_WeaponTarget != null)
            stealth?.Deactivate();
    }

    /// <summary>Puts a weapon without a side of its own on that of its unit, also when that changes.</summary>
    void SetWeaponLayer(SceneObject weapon)
    {
        weaponUsesUnitLayer |= weapon.Layer == 0;
        if (weaponUsesUnitLayer)
            weapon.Layer = Owner.Layer;
    }

    [Message] void OnChangedLayer(int before)
    {
        if (m_WeaponRef is { } weapon)
            SetWeaponLayer(weapon);
    }

    /// <summary>Takes a lure in hand, if the unit has one left, before it shoots at soldiers of the player's side.</summary>
    public void SetMostEligibleWeapon(SceneObject? target)
    {
        if (!m_isHavingSoundObjectWeapon || m_isSoundObjectActive || m_CharacterWeaponType == CharacterWeaponType.SoundObject)
            return;

        if (!MissionManagerScript.IsAlly(target))
        {
            Game.Current.Log.Error("not valid target for the sound object");
            return;
        }

        if (LureWeapon is { m_Weapon.m_CurrentClipAmmo: > 0 } lure)
            SwitchWeapon(lure);
    }

    [Message] void SoundObjectDeactivated()
    {
        Game.Current.Log.Error($"{Owner.Name} sound obejct deactivated");
        m_isSoundObjectActive = false;
    }

    /// <summary>Sent by a weapon that is used up.</summary>
    [Message] public void TrySwitchingWeapon()
    {
        Game.Current.Log.Error("TrySwitchingWeapon");
        if (!m_isHavingMoreThanOneWeapon || isWeaponSwitchInProgress)
            return;

        isWeaponSwitchInProgress = true;
        StartTask(DelayedTrySwitchWeapon());
    }

    Steps DelayedTrySwitchWeapon()
    {
        yield return Seconds(SwitchTime);
        if (m_WeaponList.Find(weapon => weapon.m_CharacterWeaponType != m_CharacterWeaponType) is not { } other)
            yield break;   // the switch stays in progress, so later calls do nothing

        SwitchWeapon(other);
        isWeaponSwitchInProgress = false;
    }
}
