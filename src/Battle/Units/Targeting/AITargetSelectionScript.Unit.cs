namespace Kestrova;

/// <summary>What the unit's other parts tell it, and what it does to the unit's weapon.</summary>
public sealed partial class AITargetSelectionScript
{
    /// <summary>Percent of stealth that add a second to the time between two shots.</summary>
    const float StealthPerFireDelay = 100;

    /// <summary>Percent of stealth that add a second to the time before the first shot.</summary>
    const float StealthPerPrefireDelay = 50;

    [Message] void OnGatherActive(bool active) => SetBusy(ref m_GatherActive, active);
    [Message] void OnDropActive(bool active) => SetBusy(ref m_DropActive, active);
    [Message] void OnAgentDistractActive(bool active) => SetBusy(ref m_DistractActive, active);

    [Message] void OnUnitInfected(eInfectedState infection) =>
        SetBusy(ref m_Infected, infection is eInfectedState.TRANSITION or eInfectedState.COMPLETE);

    /// <summary>Notes work that the unit begins or ends. A busy unit doesn't fight.</summary>
    void SetBusy(ref bool work, bool active)
    {
        work = active;
        if (active && m_HasTarget)
            ClearTarget();
    }

    [Message] void OnAgentWaypointEnabled(Vector3 position)
    {
        m_WaypointActive = true;
        m_WaypointPos = position;
    }
    [Message] void OnAgentWaypointDisabled() => m_WaypointActive = false;

    [Message] void OnUnitDeath(bool isByPlayer) => StopTargeting();

    [Message] void OnWeaponSwitch()
    {
        ListenToCurrentWeapon();
        if (m_changeMuzzleRef)
            muzzleRef = weaponController?.m_MuzzleRef;
    }

    void ListenToCurrentWeapon() => ListenToWeapon(m_ClearTargetAfterFire ? weaponController?.m_WeaponRef?.Get<WeaponScript>() : null);

    void ListenToWeapon(WeaponScript? weapon)
    {
        if (m_Weapon != null)
            m_Weapon.WeaponFiredEventList -= RestAfterShot;

        m_Weapon = weapon;
        if (weapon != null)
            weapon.WeaponFiredEventList += RestAfterShot;
    }

    void RestAfterShot(SceneObject weapon)
    {
        StopTargeting();
        StartTask(RegainTarget());
    }

    Steps RegainTarget()
    {
        yield return Seconds(m_RegainTargetDelay);
        StartRepeatingTargetUpdate();
    }

    /// <summary>Lets a unit that hunts a stealthy drone fire later and more seldom: the drone is hard to aim at.</summary>
    void ApplyDroneStealth()
    {
        if (!m_TargetTagList.Contains(Player.Tag) || weaponController?.m_WeaponRef?.Get<WeaponScript>() is not { } weapon)
            return;

        var stealthEffect = PersistentDataManager.GetRudidStatValue(PersistentDataManager.GetCurrentRudidPK(), ERudidStatType.Stealth)
            * Percentage_Rudid_Stealth_Effect / 100;
        weapon.m_RateOfFire += stealthEffect / StealthPerFireDelay;
        if (m_UnitType != UnitType.Zombie_Viper)
            weapon.m_PrefireTime += stealthEffect / StealthPerPrefireDelay;
    }
}
