namespace Kestrova;

/// <summary>The reward for a place in a match against others, or for the challenges completed there.</summary>
public sealed class RankRewardData
{
    /// <summary>The place, counted from 1; 0 in the reward for completed challenges.</summary>
    public int m_rank;

    public List<RewardItem> Rewards = [];
}
