namespace Kestrova;

/// <summary>A rank of the player. <see cref="lower_threshold"/> is the experience points that it needs.</summary>
public sealed class RankingJsonData : RudidGameData
{
    public int lower_threshold;
    public int level;
    public string reward = "";
    public string display_name = "";

    public RankingJsonData() => ModelType = RudidStaticDataMap.RANKINGKEY;
}
