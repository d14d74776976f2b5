namespace Kestrova;

/// Fires a unit's weapons at its target.
public sealed partial class AIWeaponControllerScript : Component
{
    public float damageMultEnemyMin = 1, damageMultEnemyMax = 1, damageMultAllyMin = 1, damageMultAllyMax = 1;

    public WeaponScript? m_Weapon;

    /// The mission's difficulty picks it from the unit's range.
    public float GetDamageMultiplier(bool isAlly)
    {
        var mission = MissionManagerScript.Instance;
        return isAlly
            ? float.Lerp(damageMultAllyMin, damageMultAllyMax, Math.Clamp(mission?.AllyDamageMultiplier ?? 1, 0, 1))
            : float.Lerp(damageMultEnemyMin, damageMultEnemyMax, Math.Clamp(mission?.EnemyDamageMultiplier ?? 1, 0, 1));
    }

    public void OnDeathLoseTarget() { }
}
