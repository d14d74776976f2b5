namespace Kestrova;

/// <summary>The table of daily missions, from a data file: their rewards and the tiers that they come from, by the player's level.</summary>
public sealed class DailyMissionDataSo
{
    public const string FilePath = "DailyMissionData/DailyMissionData.json";

    public List<StructDailyMission> DailyMissionInfoList = [];

    /// <summary>The newest copy that can be read.</summary>
    public static DailyMissionDataSo Load() => Utility.ReadDownloadedAndShipped(FilePath)
        .Select(json => HVJsonHelper.DeserializeIfNoNulls<DailyMissionDataSo>(json))
        .FirstOrDefault(table => table is { DailyMissionInfoList.Count: > 0 }) ?? new();

    public StructDailyMission? ForLevel(int level) =>
        DailyMissionInfoList.Find(levelSettings => levelSettings.MinPlayerLevel <= level && level <= levelSettings.MaxPlayerLevel);
}
