namespace Kestrova;

public sealed class RankingJsonData : RudidGameData
{
    public int lower_threshold;
    public int level;
    public string reward = "";
    public string display_name = "";

    public RankingJsonData() => ModelType = RudidStaticDataMap.RANKINGKEY;
}
