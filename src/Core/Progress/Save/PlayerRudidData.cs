namespace Kestrova;

/// <summary>A drone that the player owns.</summary>
public sealed partial class PlayerRudidData : BasePlayerData
{
    public int upgradeLevel;

    /// <summary>The level of the weapon slots, not of the weapons in them.</summary>
    public int loadoutUpgradeLevel;

    public List<PlayerRudidStatData> rudidStats = [];
    public List<RudidLoadoutData> modeWiseRudidLoadOutData = [];

    /// <summary>Nothing reads this: <see cref="RudidReapirData"/> has the health of damaged drones.</summary>
    public float health;

    /// <summary>The drone came fully upgraded, out of a pack.</summary>
    public bool IsMaxOut;

    public PlayerRudidData() { }

    public PlayerRudidData(string pk, int upgradeLevel, int loadoutUpgradeLevel)
    {
        this.pk = pk;
        this.upgradeLevel = upgradeLevel;
        this.loadoutUpgradeLevel = loadoutUpgradeLevel;
    }

    /// <summary>
    /// A copy for <paramref name="mode2"/> with the drone's weapons of <paramref name="mode"/>, which the drone itself also gets for
    /// <paramref name="mode2"/>. The copy shares its stats with the drone.
    /// </summary>
    public PlayerRudidData(PlayerRudidData source, GameMode mode, GameMode mode2)
        : this(source.pk, source.upgradeLevel, source.loadoutUpgradeLevel)
    {
        rudidStats = source.rudidStats;
        var weapons = source.GetLoadOut(mode);
        modeWiseRudidLoadOutData.Add(new() { _mode = mode2, equipedWeapons = [.. weapons] });
        source.SetLoadOut(weapons, mode2);
    }

    /// <summary>Adds the stats that every drone starts with.</summary>
    public void InitSubObjects()
    {
        foreach (var stat in new[] { ERudidStatType.Armor, ERudidStatType.CounterMeasures })
            if (!rudidStats.Exists(entry => entry.stat == stat))
                rudidStats.Add(new(pk, stat, 0));
    }
}
