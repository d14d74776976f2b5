/*
 * Holds one rank's row for RankingStaticData; reward is a key, looked up later.
 */
namespace Kestrova;

public sealed class RankingJsonData : RudidGameData
{
    public int lower_threshold, level;
    public string reward = "", display_name = "";

    public RankingJsonData() => ModelType = RudidStaticDataMap.RANKINGKEY;
}
