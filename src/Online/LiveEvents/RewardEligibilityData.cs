using Brevix;

namespace Kestrova;

/// <summary>The condition for one kind of rewards: a board, and what a player must have reached there.</summary>
public sealed class RewardEligibilityData(JsonMap data)
{
    /// <summary>The kind of rewards, such as "rankRewards".</summary>
    public readonly string rewards = data.GetText("rewards").Trim();
    public readonly string lb_tag = data.GetText("lb_tag").Trim();
    public readonly List<RwdCondition> conditions = RwdCondition.ReadAll(data.GetText("cond"));
}
