namespace Kestrova;

/// The ranks of the player.
public static class RankingSOData
{
    public static List<RankingJsonData> GetPlayerRankData() =>
        DataRows.Read<RankingJsonData>("ranking.json", "RankingDataList");
}
