namespace Kestrova;

/// A weapon that the player owns.
public sealed class PlayerWeaponData : BasePlayerData
{
    public int upgradeLevel;
    public List<PlayerWeaponStatData>? weaponStats;

    /// The name of the weapon's class.
    public string WeaponCategory = "";

    /// The weapon came fully upgraded, out of a pack.
    public bool IsMaxOut;

    public PlayerWeaponData() { }

    public PlayerWeaponData(string pk, int upgradeLevel, WeaponStaticData.WeaponType category) =>
        (this.pk, this.upgradeLevel, weaponStats, WeaponCategory) = (pk, upgradeLevel, [], $"{category}");
}
