namespace Kestrova;

/// A statistic over all missions.
public sealed class PlayerStatData : BasePlayerData
{
    public float statValue;

    public PlayerStatData() { }
    public PlayerStatData(string pk, float value) => (this.pk, statValue) = (pk, value);
}
