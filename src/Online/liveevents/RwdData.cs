using Brevix;

namespace Kestrova;

/// What a live event pays for a standing.
public sealed class RwdData
{
    public readonly List<RwdCondition> conditions = [];
    public readonly List<RewardItem> rewards = [];

    /// It has been given.
    public bool bRewarded;

    /// The first one says what kind of rule it is.
    RwdCondition? First => conditions.FirstOrDefault();
    public bool IsTopRanking => First is { IsTopRanking: true };
    public bool IsTopPercent => First is { IsTopPercent: true };
    public bool IsScoreRanking => First is { IsScoreRanking: true };
    public double Limit => First?.Limit ?? 0;

    public RwdData(JsonMap? data)
    {
        if (data is null)
            return;
        conditions = RwdCondition.ReadAll(data.Said("cond").Trim());
        foreach (var reward in (data.GetValueOrDefault("rwds") as List<object?> ?? []).Append(data.GetValueOrDefault("rwd")))
            if (reward is JsonMap map && Utility.GetRewardData(map.Said("rwItem").Trim()) is { _type: not ContentItemType.None } item)
                rewards.Add(item);
    }

    public bool IsEligible(double rank, double score, long totalEntries) => RwdCondition.Hold(conditions, rank, score, totalEntries);

    /// What this standing is worth. A rank goes before a part of all players, and this before a score; within a kind the first that fits decides.
    public static RwdData? Find(List<RwdData> rules, double score, double rank, long totalEntries)
    {
        RwdData? First(Func<RwdData, bool> isOfKind) => rules.Find(rule => isOfKind(rule) && rule.IsEligible(rank, score, totalEntries));
        return (rank == -1 ? null : First(rule => rule.IsTopRanking) ?? First(rule => rule.IsTopPercent)) ?? First(rule => rule.IsScoreRanking);
    }

    /// What is still to be paid for it: a rule that was followed already leaves nothing for others.
    public static RwdData? Choose(List<RwdData> rules, double score, double rank, long totalEntries) =>
        Find(rules, score, rank, totalEntries) is { bRewarded: false } found ? found : null;
}
