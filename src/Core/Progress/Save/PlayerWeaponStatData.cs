namespace Kestrova;

/// <summary>How far a stat of a weapon is upgraded.</summary>
public sealed class PlayerWeaponStatData : BasePlayerData
{
    public WeaponStatType stat;
    public int upgradeLevel;

    public PlayerWeaponStatData() { }

    public PlayerWeaponStatData(string weaponPk, WeaponStatType stat, int level)
    {
        pk = $"{weaponPk}_{stat}";
        this.stat = stat;
        upgradeLevel = level;
    }
}
