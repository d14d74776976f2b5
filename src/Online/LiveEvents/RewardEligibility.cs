using Brevix;

namespace Kestrova;

/// <summary>Conditions for an event's rewards: a board may pay only players who have reached something on another board.</summary>
public sealed class RewardEligibility(EventData _eventData)
{
    List<RewardEligibilityData> eligibility = [];

    /// <summary>Replaces the rules. An empty list leaves them as they were: it comes when the event's settings don't mention them.</summary>
    public void Load(List<object?> rules)
    {
        if (rules.Count > 0)
            eligibility = rules.ConvertAll(rule => new RewardEligibilityData(rule as JsonMap ?? []));
    }

    /// <summary>True for a board without conditions.</summary>
    public bool IsEligible(string lb_id)
    {
        if (lb_id == "")
            return false;

        if (eligibility.Find(rule => _eventData.GetBoardId(rewardKind: rule.rewards) == lb_id) is not { conditions.Count: > 0 } rule)
            return true;

        var board = _eventData.GetLeaderboardWith_lb_tag(rule.lb_tag);
        return board?.you is { DidPlayed: true } you && RwdCondition.AreMet(rule.conditions, you.rank, you.score, board.totalEntries);
    }
}
