namespace Kestrova;

/// <summary>What a rank of a live event gives.</summary>
public sealed class RankRewardData
{
    public int m_rank;
    public List<RewardItem> Rewards = [];
}
