using Brevix;

namespace Kestrova;

/// <summary>The condition for one kind of rewards: a board, and what a player must have reached there.</summary>
public sealed class RewardEligibilityData(JsonMap data)
{
    public readonly string rewards = data.Said("rewards").Trim();
    public readonly string lb_tag = data.Said("lb_tag").Trim();
    public readonly List<RwdCondition> conditions = RwdCondition.ReadAll(data.Said("cond"));
}
