namespace Kestrova;

/// <summary>Finds who caused a death, and with which weapon.</summary>
public sealed partial class MissionManagerScript
{
    static UniqueUnitType UniqueTypeOf(SceneObject unit) => unit.Get<TypeInfoScript>()?.m_UniqueUnitType ?? UniqueUnitType.None;

    /// <summary>Whether the player caused a hit or a death. <paramref name="killer"/> is what struck, such as a shot or an explosion.</summary>
    public static bool ShotByPlayer(SceneObject? killer) => Player.Owns(killer);

    /// <summary>Finds the weapon from which <paramref name="killer"/>, a shot or an explosion, has come.</summary>
    static TypeInfoScript? WeaponOf(SceneObject killer) =>
        killer.Get<InstigatorScript>() is { } instigator ? (instigator.GetWeapon() ?? killer).Get<TypeInfoScript>() : null;

    /// <summary>The class of the weapon from which <paramref name="killer"/>, a shot or an explosion, has come; empty for none.</summary>
    public static string WeaponGroupName(SceneObject killer) =>
        TypeInfoScript.m_WeaponGroupNameDict.GetValueOrDefault(WeaponOf(killer)?.m_WeaponGroup ?? WeaponGroup.None, "");

    /// <summary>The weapon from which <paramref name="killer"/>, a shot or an explosion, has come; empty for none.</summary>
    public static string WeaponName(SceneObject killer) => WeaponOf(killer) is { } weapon ? $"{weapon.m_WeaponType}" : "";

    /// <summary>Counts the kill once for each point of a rule at which the enemy fell.</summary>
    public void checkEnemyKilledAtPointRule(SceneObject enemy, UnitType unitType, bool shotByPlayer, string weaponName,
        string weaponGroupName)
    {
        foreach (var rule in m_WinRules)
            if (rule.m_Condition == WinCondition.EnemyKilledAtPoint
                && m_UnitTypeMappingSO.GetUnitList(unitType)?.Contains(rule.m_UnitType) == true
                && (rule.m_KilledBy != KilledBy.Player || (shotByPlayer && IsRightWeapon(rule))))
                foreach (var point in rule.m_Points)
                    if (point.NullIfDestroyed()?.Get<EnemyAlertUIScript>() is { } area
                        && Vector3.Distance(enemy.Position, point!.Position) < area.detectionRadius)
                        AddToStatistic("EnemiesKilledAtPoint");

        bool IsRightWeapon(Rule rule)
        {
            if (rule.m_WeaponCatagory != 0)
                return $"{rule.m_WeaponCatagory}" == weaponGroupName;

            return rule.m_WeaponPK == 0 || $"{rule.m_WeaponPK}" == weaponName;
        }
    }
}
