/*
 * Hooks counters onto the weapon's events, chosen once by what the weapon is: one with type
 * information counts by type and group, one without it on the SAM layer counts as a missile.
 * Overheating is hooked in either case. A typed shot first raises its counters, then has the hit
 * rates worked out again from the stored totals.
 */
namespace Kestrova;

/// <summary>What the mission counts of a weapon. Weapons of units have no type and don't count.</summary>
public sealed partial class WeaponScript
{
    void CountShots()
    {
        if (Get<TypeInfoScript>() is { } type)
        {
            // Looked up once and captured, so shots don't build the names again.
            var names = WeaponStats.GetForGroup(type.m_WeaponGroup);
            var typeStat = $"Fired{type.m_WeaponType}";
            WeaponFiredEventList += _ => CountShot(type, names, typeStat);
        }
        else if (Owner.Layer == (int)LayerType.SAM)
            WeaponFiredEventList += CountMissile;

        WeaponOverheatEventList += CountOverheat;
    }

    void CountShot(TypeInfoScript type, WeaponStats names, string typeStat)
    {
        Count(typeStat);
        Count(names.Fired);
        MessageManagerScript.CheckWinLoseRule(LossCondition.WeaponFired);
        // Countermeasures raise just their type and group counters, and so don't lower the overall
        // hit rate.
        if (type.m_WeaponType != WeaponType.Countermeasures && type.m_WeaponGroup != WeaponGroup.Countermeasure)
        {
            Count("FiredAny");
            // The sound cannon counts as a shot, but not as one that does damage.
            if (type.m_WeaponType != WeaponType.Cannon_Sound)
                Count("FiredAnyDamage");

            MessageManagerScript.OnWeaponFiredEvent(type);
        }

        // Comes after the counting, so that the divisor includes this shot.
        Rate(names.HitRate, names.Hits, names.Fired);
        Rate("HitRateWithAny", "HitsWithAny", "FiredAny");
    }

    static void CountMissile(SceneObject weapon)
    {
        Count("FiredRPG");
        MessageManagerScript.CheckWinLoseRule(LossCondition.RPGFiredByEnemy);
    }

    void CountOverheat(SceneObject weapon)
    {
        // Once true, a later overheat can't clear it here.
        PersistentDataManager.isOverhit |= IsOfDrone;
        Count("OverheatedCount");
        MessageManagerScript.CheckWinLoseRule(LossCondition.WeaponOverheated);
    }

    static void Count(string stat) => MessageManagerScript.IncStatEvent(stat, 1, UniqueUnitType.None);

    static void Rate(string rate, string hits, string fired)
    {
        var shots = StatManagerScript.GetStat(fired);
        // 3 hits in 4 shots give 75; no shots give 0 instead of a division by zero.
        MessageManagerScript.SetStatEvent(rate, shots > 0 ? StatManagerScript.GetStat(hits) * 100 / shots : 0, UniqueUnitType.None);
    }
}
