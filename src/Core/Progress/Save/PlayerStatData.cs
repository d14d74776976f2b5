/*
 * Pairs a statistic's key with its sum, to which StatManagerScript.GetTotal adds what isn't handed
 * over yet.
 */
namespace Kestrova;

/// <summary>A statistic over all missions.</summary>
public sealed class PlayerStatData : BasePlayerData
{
    public float statValue;

    public PlayerStatData() { }

    public PlayerStatData(string pk, float value)
    {
        this.pk = pk;
        statValue = value;
    }
}
