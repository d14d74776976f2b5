namespace Kestrova;

/// <summary>The reward for a place in a match against others, or for the challenges completed there.</summary>
public sealed class RankRewardData
{
    public int m_rank;
    public List<RewardItem> Rewards = [];
}
