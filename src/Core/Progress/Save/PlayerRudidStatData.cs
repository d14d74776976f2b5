namespace Kestrova;

/// <summary>How far a stat of a drone is upgraded.</summary>
public sealed class PlayerRudidStatData : BasePlayerData
{
    public ERudidStatType stat;
    public int upgradeLevel;

    public PlayerRudidStatData() { }

    public PlayerRudidStatData(string rudidPk, ERudidStatType stat, int level)
    {
        pk = $"{rudidPk}_{stat}";
        this.stat = stat;
        upgradeLevel = level;
    }
}
