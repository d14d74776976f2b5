namespace Kestrova;

public sealed partial class WeaponStaticData
{
    /// <summary>Set when the weapon gets all remaining levels at once: the player's record of the weapon, and its level before. Not saved.</summary>
    (PlayerWeaponData? Weapon, int Level) lastUpgrade;

    /// <summary>The level before the weapon got all remaining levels at once; 0 if it hasn't since the start of the game.</summary>
    public int PreviousUpgradeLevel => lastUpgrade.Weapon == this.WeaponData ? lastUpgrade.Level : 0;

    public RudidWeaponLevelPriceStaticData? GetWeaponLevelUpgradeCost() => NextLevelPrice;

    /// <summary>Returns which stats the next level improves; null after the last level.</summary>
    public List<WeaponStatType>? GetWeaponLevelStatsList() => StatsOfLevel(CurrentUpgradeLevel + 1);

    /// <summary>Returns which stats a level improves; null if there is no such level.</summary>
    public List<WeaponStatType>? GetWeaponLevelStatsList(int level) => StatsOfLevel(level);

    public bool ISMAxUpgradeWeapon() => IsFullyUpgraded;

    /// <summary>Sets only the weapon's own level, to the last one, and whether it was sold fully upgraded. Its stats have levels of their own. Doesn't save.</summary>
    public void SetToFullUpgrade(PlayerWeaponData playerWeapon, bool isMaxOut)
    {
        lastUpgrade = (playerWeapon, playerWeapon.upgradeLevel);
        playerWeapon.upgradeLevel = MaxUpgrade;
        playerWeapon.IsMaxOut = isMaxOut;
    }

    public int GetWepaonMaxLevel() => MaxUpgrade;
    public float GetWeaponMaxRating() => MaxRating;
    public float GetWeaponCurrentRating() => CurrentRating;
    public float GetWeaponNextRating() => NextRating;

    /// <summary>Whether upgrades can bring the weapon to this rating.</summary>
    public bool isWeaponHasThisRating(float rating) => rating <= MaxRating;

    /// <summary>The rating before the last upgrade; at the last level, that of <see cref="PreviousUpgradeLevel"/>, which is 0 after single upgrades.</summary>
    public float GetWeaponPreviousRating() => GetRatingForLevel(LevelBeforeUpgrade);

    int LevelBeforeUpgrade
    {
        get
        {
            var current = CurrentUpgradeLevel;
            var previous = PreviousUpgradeLevel;
            if (current == MaxUpgrade)
                return previous;

            if (current < 1)
                return 0;

            if (previous == 0)
                return current - 1;

            return previous - 1;   // only if a test tool has lowered the level since the full upgrade
        }
    }
}
