/*
 * Turns a drone or a weapon into the rows of a stat list. Both GetRows methods find the present
 * and the next level of each stat, read value and bar length at both, and pass them to CreateRow
 * with a text for the gain. With toLastLevel the comparison goes to the highest level, otherwise
 * to the next one. The rows are made lazily, so levels are read while the caller goes through
 * them, not when GetRows is called.
 */
namespace Kestrova;

/// <summary>The stats of drones and weapons at their present level, and what the next or the last level adds.</summary>
static class GearStats
{
    /// <summary>Gains that are shorter than this share of a bar could hardly be seen, so they are drawn twice as long.</summary>
    const float ShortGain = 0.05f;

    /// <summary>
    /// Indexed by the distance from ERudidStatType.Armor, so the order must follow the enum from
    /// Armor to WeaponSlots.
    /// </summary>
    static readonly string[] droneLabels =
        ["Label_Armor", "Label_CounterMeasures", "Label_Radar", "Label_Stealth", "Label_Slots"];

    /// <summary>
    /// Says where gains are shown as numbers, and not as percentages. 1: everywhere. 2: for drones, and for weapons in the popup of all levels.
    /// 3: for weapons beside their next level.
    /// </summary>
    static int NumberStyle => HVGameVariable.Instance.DisplayStatNumbers;

    public static IEnumerable<StatRow> GetRows(RudidStaticData drone, bool toLastLevel = false)
    {
        // Holds the stats that the next level improves. It is empty for a drone that the player
        // doesn't own, which then shows gains only with toLastLevel.
        var improved = drone.IsOwned ? drone.GetRudidLevelStatsList() ?? [] : [];
        for (var stat = ERudidStatType.Armor; stat <= ERudidStatType.WeaponSlots; stat++)
        {
            if (stat == ERudidStatType.Stealth && !drone.CanHide)
                continue;

            var currentLevel = PersistentDataManager.GetRudidStatUpgradeLevel(drone.pk, stat);
            var isSlots = stat == ERudidStatType.WeaponSlots;
            // Slots keep their level, so their gain is 0 and no text or longer bar appears for
            // them.
            var nextLevel = isSlots ? currentLevel : GetNextLevel(currentLevel, drone.GetMaxStatUpgradeLevel(stat), improved.Contains(stat), toLastLevel);
            // Turns a percentage into a share of the bar: 40 becomes 0.4.
            var share = drone.GetStatBarPercentage(stat, currentLevel) / 100;
            var nextShare = drone.GetStatBarPercentage(stat, nextLevel) / 100;
            var value = isSlots ? PersistentDataManager.GetAvailableWeaponSlots(drone.pk) : drone.GetStatValue(stat, currentLevel);
            // The size of the change counts, not its direction: a stat that goes from 12 down to
            // 10 is shown as +2.
            var gain = Math.Abs(drone.GetStatValue(stat, nextLevel) - drone.GetStatValue(stat, currentLevel));
            var isInNumbers = NumberStyle is 1 or 2 || stat == ERudidStatType.CounterMeasures;
            var gainText = isInNumbers ? $"+{gain}" : FormatPercentGain(share, nextShare);
            yield return CreateRow(Utility.GetSpriteType(stat), droneLabels[stat - ERudidStatType.Armor], FormatAmount(value, UnitOf(stat)),
                drone.IsOwned && PersistentDataManager.IsRudidStatMaxedOut(drone.pk, stat),
                share, nextShare, gain == 0 ? "" : gainText, toLastLevel);
        }
    }

    public static IEnumerable<StatRow> GetRows(WeaponStaticData weapon, bool toLastLevel = false)
    {
        var improved = weapon.IsOwned ? weapon.GetWeaponLevelStatsList() ?? [] : [];
        // A stat can have several rows in the table, so Distinct leaves one line for each.
        foreach (var stat in weapon.upgradeStatLevels.Where(row => row.isShownInUi).Select(row => row.statType).Distinct())
        {
            var currentLevel = PersistentDataManager.GetWeaponStatUpgradeLevel(weapon, stat);
            var nextLevel = GetNextLevel(currentLevel, weapon.GetMaxStatUpgradeLevel(stat), improved.Contains(stat), toLastLevel);
            var share = weapon.GetWeaponStatBarPercentage(stat, currentLevel) / 100;
            var nextShare = weapon.GetWeaponStatBarPercentage(stat, nextLevel) / 100;
            // An empty result means that there is no label for this weapon, and the common label
            // and unit are used. With its own label the unit is dropped, as it might not fit.
            var ownLabel = LocalizationPlatform.GetTranslatedText($"Label_{stat}_{weapon.pk}", "");   // for this weapon the stat counts something else
            yield return CreateRow(Utility.GetSpriteType(stat), ownLabel == "" ? GetLabelKey(weapon, stat, toLastLevel) : ownLabel,
                FormatAmount(GetShownValue(currentLevel), ownLabel == "" ? UnitOf(stat) : null),
                weapon.IsOwned && PersistentDataManager.IsWeaponStatMaxedOut(weapon.pk, stat),
                share, nextShare, FormatGain(GetShownValue(nextLevel) - GetShownValue(currentLevel)), toLastLevel);

            // Values are converted before they are subtracted, so the gain is in the player's
            // units: a pause that falls from 0.5 to 0.4 goes from 2 to 2.5 shots a second, a gain
            // of 0.5.
            float GetShownValue(int level) => ConvertToUnits(weapon, stat, weapon.GetWeaponStatValue(stat, level));

            string FormatGain(float gain)
            {
                // A smaller gain would round to 0 at two decimals and read as "+0".
                if (MathF.Abs(gain) < 0.005f)
                    return "";

                if (NumberStyle == 1 || NumberStyle == (toLastLevel ? 2 : 3))
                    return gain.ToString("+0.##;−0.##", LocalizationPlatform.Numbers);

                // Capacity is given as a whole number even where the others show percentages, and
                // is rounded up: 1.2 becomes +2.
                return stat == WeaponStatType.Capacity ? $"+{MathF.Ceiling(gain)}" : FormatPercentGain(share, nextShare);
            }
        }
    }

    /// <summary>
    /// At level 2 of 5, the result is 5 with toLastLevel, else 3 for an improved stat and 2 for the
    /// rest, which then have no gain.
    /// </summary>
    static int GetNextLevel(int currentLevel, int max, bool isImproved, bool toLastLevel)
    {
        if (toLastLevel)
            return max;

        return isImproved ? currentLevel + 1 : currentLevel;
    }

    /// <summary>The catalogue has the pause between two shots; the player reads shots a second.</summary>
    static float ConvertToUnits(WeaponStaticData weapon, WeaponStatType stat, float value) => stat switch
    {
        WeaponStatType.FireRate => value > 0 ? MathF.Round(1 / value, 1) : 0,
        WeaponStatType.Damage => value * weapon.BonusDamage,   // the bonus is a factor
        _ => PersistentDataManager.GetWeaponStatValueAdjusted(value, stat),   // turns scatter into accuracy
    };

    static string? UnitOf(ERudidStatType stat) => stat switch
    {
        ERudidStatType.RadarRadius => "Unit_Metres",
        ERudidStatType.Stealth => "Unit_Seconds",
        _ => null,
    };

    static string? UnitOf(WeaponStatType stat) => stat switch
    {
        WeaponStatType.FireRate => "Unit_PerSecond",
        WeaponStatType.Accuracy => "Unit_Percent",
        WeaponStatType.AreaOfEffect => "Unit_Metres",
        WeaponStatType.CoolDown or WeaponStatType.Overheat or WeaponStatType.Reload => "Unit_Seconds",
        _ => null,
    };

    static string FormatAmount(float value, string? unit) =>
        unit is null ? GearTexts.FormatNumber(value) : LocalizationPlatform.FormatText(unit, GearTexts.FormatNumber(value));

    static string GetLabelKey(WeaponStaticData weapon, WeaponStatType stat, bool toLastLevel) =>
        toLastLevel && stat == WeaponStatType.Damage && weapon.eligibleGamemode == GameMode.ZombieMode
            ? $"Label_Zombie_{stat}" : $"Label_{stat}";

    /// <summary>
    /// Gives the gain relative to the present bar: from 0.4 to 0.5 is 25 percent. An empty bar
    /// counts as 100, which avoids dividing by zero. Fractions are rounded up, so 12.3 becomes 13.
    /// </summary>
    static string FormatPercentGain(float from, float to)
    {
        var percent = from == 0 ? 100 : MathF.Round((to - from) / from * 100, 3);   // or 10.00001 % would become 11 %
        return $"+{Utility.FormatPercent((int)MathF.Ceiling(percent))}";
    }

    static StatRow CreateRow(string icon, string label, string value, bool isFullyUpgraded, float share, float nextShare, string gain, bool toLastLevel)
    {
        // Lengthens a short gain by moving its start back: from 0.50 to 0.52 the bar now starts at
        // 0.48, so the gain is 0.04 long. The start can't go below 0, so a gain from 0.01 to 0.03
        // begins at 0. The gain's text was made earlier and keeps the true amount.
        if (toLastLevel && nextShare > share && nextShare - share < ShortGain)
            share = MathF.Max(0, share - (nextShare - share));

        return new(icon, label, value, share, isFullyUpgraded, gain, nextShare);
    }
}
