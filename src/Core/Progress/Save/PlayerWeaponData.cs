namespace Kestrova;

/// <summary>A weapon that the player owns.</summary>
public sealed class PlayerWeaponData : BasePlayerData
{
    public int upgradeLevel;
    public List<PlayerWeaponStatData>? weaponStats;

    /// <summary>The name of the weapon's class.</summary>
    public string WeaponCategory = "";

    /// <summary>The weapon came fully upgraded, out of a pack.</summary>
    public bool IsMaxOut;

    public PlayerWeaponData() { }

    public PlayerWeaponData(string pk, int upgradeLevel, WeaponStaticData.WeaponType category)
    {
        this.pk = pk;
        this.upgradeLevel = upgradeLevel;
        weaponStats = [];
        WeaponCategory = $"{category}";
    }
}
