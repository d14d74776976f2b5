/*
 * Counts shots and overheats by subscribing to the weapon's own events, and passes them to the
 * mission's statistics and lose rules. ListenForStatistics chooses the shot counter: CountShot for
 * a weapon with a type, CountMissile for an untyped one on the SAM layer, none otherwise. It must
 * run once per weapon, since a second call would count everything twice.
 */
namespace Kestrova;

/// <summary>What the mission counts of a weapon. Weapons of units have no type and don't count.</summary>
public sealed partial class WeaponScript
{
    void ListenForStatistics()
    {
        if (Get<TypeInfoScript>() is { } type)
        {
            // The names are looked up once and kept by the handler, so a later change of type or
            // group doesn't reach them.
            var names = WeaponStatNames.GetForGroup(type.m_WeaponGroup);
            var typeStat = $"Fired{type.m_WeaponType}";
            WeaponFiredEventList += _ => CountShot(type, names, typeStat);
        }
        else if (Owner.Layer == (int)LayerType.SAM)
            WeaponFiredEventList += CountMissile;

        WeaponOverheatEventList += CountOverheat;
    }

    void CountShot(TypeInfoScript type, WeaponStatNames names, string typeStat)
    {
        AddToStatistic(typeStat);
        AddToStatistic(names.Fired);
        MessageManagerScript.CheckWinLoseRule(LossCondition.WeaponFired);
        // Countermeasures stay out of the totals; Cannon_Sound counts in FiredAny but not in
        // FiredAnyDamage.
        if (type.m_WeaponType != WeaponType.Countermeasures && type.m_WeaponGroup != WeaponGroup.Countermeasure)
        {
            AddToStatistic("FiredAny");
            if (type.m_WeaponType != WeaponType.Cannon_Sound)
                AddToStatistic("FiredAnyDamage");

            MessageManagerScript.OnWeaponFiredEvent(type);
        }

        UpdateHitRate(names.HitRate, names.Hits, names.Fired);
        UpdateHitRate("HitRateWithAny", "HitsWithAny", "FiredAny");
    }

    static void CountMissile(SceneObject weapon)
    {
        AddToStatistic("FiredRPG");
        MessageManagerScript.CheckWinLoseRule(LossCondition.RPGFiredByEnemy);
    }

    void CountOverheat(SceneObject weapon)
    {
        // Once set, the flag isn't cleared by the overheating of another unit's weapon.
        PersistentDataManager.isOverhit |= IsOfDrone;
        AddToStatistic("OverheatedCount");
        MessageManagerScript.CheckWinLoseRule(LossCondition.WeaponOverheated);
    }

    static void AddToStatistic(string stat) => MessageManagerScript.IncStatEvent(stat, 1, UniqueUnitType.None);

    static void UpdateHitRate(string rate, string hits, string fired)
    {
        var shots = StatManagerScript.GetStat(fired);
        // A percentage without an upper limit: 3 hits in 4 shots give 75, 5 hits in 4 give 125.
        // The check avoids dividing by zero.
        MessageManagerScript.SetStatEvent(rate, shots > 0 ? StatManagerScript.GetStat(hits) * 100 / shots : 0, UniqueUnitType.None);
    }
}
