using Brevix;

namespace Kestrova;

/// <summary>A live event's reward for a place or a score.</summary>
public sealed class RwdData
{
    public readonly List<RwdCondition> conditions = [];
    public readonly List<RewardItem> rewards = [];

    /// <summary>The reward has been given.</summary>
    public bool bRewarded;

    /// <summary>The first condition decides the kind of rule.</summary>
    RwdCondition? FirstCondition => conditions.FirstOrDefault();
    public bool IsTopRanking => FirstCondition is { IsTopRanking: true };
    public bool IsTopPercent => FirstCondition is { IsTopPercent: true };
    public bool IsScoreRanking => FirstCondition is { IsScoreRanking: true };
    public double Limit => FirstCondition?.Limit ?? 0;

    public RwdData(JsonMap? data)
    {
        if (data is null)
            return;

        conditions = RwdCondition.ReadAll(data.GetText("cond").Trim());
        foreach (var reward in (data.GetValueOrDefault("rwds") as List<object?> ?? []).Append(data.GetValueOrDefault("rwd")))
            if (reward is JsonMap map && Utility.GetRewardData(map.GetText("rwItem").Trim()) is { _type: not ContentItemType.None } item)
                rewards.Add(item);
    }

    public bool IsEligible(double rank, double score, long totalEntries) => RwdCondition.AreMet(conditions, rank, score, totalEntries);

    /// <summary>The reward for this place and score. Rank rules come first, then those for percentages, then those for scores. The first that fits counts.</summary>
    public static RwdData? Find(List<RwdData> rules, double score, double rank, long totalEntries)
    {
        RwdData? First(Func<RwdData, bool> isOfKind) => rules.Find(rule => isOfKind(rule) && rule.IsEligible(rank, score, totalEntries));
        var rankReward = rank == -1 ? null : First(rule => rule.IsTopRanking) ?? First(rule => rule.IsTopPercent);
        return rankReward ?? First(rule => rule.IsScoreRanking);
    }

    /// <summary>The reward that is still to be paid; null if it was paid before, even if another rule fits, too.</summary>
    public static RwdData? Choose(List<RwdData> rules, double score, double rank, long totalEntries) =>
        Find(rules, score, rank, totalEntries) is { bRewarded: false } found ? found : null;
}
