using Brevix;

namespace Kestrova;

/// For a kind of rewards: the board that decides who gets them, and what he must have reached there.
public sealed class RewardEligibilityData(JsonMap data)
{
    public readonly string rewards = data.Said("rewards").Trim(), lb_tag = data.Said("lb_tag").Trim();
    public readonly List<RwdCondition> conditions = RwdCondition.ReadAll(data.Said("cond"));
}
