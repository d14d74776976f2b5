namespace Kestrova;

/// <summary>The ranks of the player.</summary>
public static class RankingSOData
{
    public static List<RankingJsonData> GetPlayerRankData() =>
        DataRows.Read<RankingJsonData>("ranking.json", "RankingDataList");
}
