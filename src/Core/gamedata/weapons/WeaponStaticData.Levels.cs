/*
 * Answers questions about a weapon's levels and ratings, mostly by passing them on to the gear's
 * shared members. SetToFullUpgrade remembers the old level, from which the previous level and
 * rating are told.
 */
namespace Kestrova;

public sealed partial class WeaponStaticData
{
    /// The player's weapon that was fully upgraded last, and its level before.
    (PlayerWeaponData? Weapon, int Level) upgraded;

    /// The level before the last full upgrade.
    public int PreviousUpgradeLevel => upgraded.Weapon == this.WeaponData ? upgraded.Level : 0;

    public RudidWeaponLevelPriceStaticData? GetWeaponLevelUpgradeCost() => NextLevel;
    /// <summary>
    /// Without player data the current level is -1, so this asks for level 0.
    /// </summary>
    public List<WeaponStatType>? GetWeaponLevelStatsList() => StatsOfLevel(CurrentUpgradeLevel + 1);
    public List<WeaponStatType>? GetWeaponLevelStatsList(int level) => StatsOfLevel(level);
    public bool ISMAxUpgradeWeapon() => IsFullyUpgraded;

    /// Doesn't save.
    public void SetToFullUpgrade(PlayerWeaponData playerWeapon, bool isMaxOut)
    {
        // The old level must be kept before the next line overwrites it.
        upgraded = (playerWeapon, playerWeapon.upgradeLevel);
        (playerWeapon.upgradeLevel, playerWeapon.IsMaxOut) = (MaxUpgrade, isMaxOut);
    }

    public int GetWepaonMaxLevel() => LastLevel;
    public float GetWeaponMaxRating() => MaxRating;
    public float GetWeaponCurrentRating() => CurrentRating;
    public float GetWeaponNextRating() => NextRating;
    public bool isWeaponHasThisRating(float rating) => rating <= MaxRating;

    /// The rating before the last upgrade.
    public float GetWeaponPreviousRating()
    {
        var (current, previous) = (CurrentUpgradeLevel, PreviousUpgradeLevel);
        // With a MaxUpgrade of 10, a jump from 4 to 10 gives the rating of level 4; level 3 with
        // no remembered jump gives that of level 2; level 0 gives that of level 0.
        return GetRatingForLevel(
            current == MaxUpgrade ? previous
            : current < 1 ? 0
            : (previous == 0 ? current : previous) - 1);
    }
}
