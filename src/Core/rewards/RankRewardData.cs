namespace Kestrova;

/// What a rank of a live event gives.
public sealed class RankRewardData
{
    public int m_rank;
    public List<RewardItem> Rewards = [];
}
