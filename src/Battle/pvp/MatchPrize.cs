namespace Kestrova;

/// What a player takes home from a match: his share of the pot, trophies, and rewards for his place and for each challenge that he has won.
public sealed record MatchPrize(int Rank, int Share, int Trophies, IReadOnlyList<RewardItem> ForRank, IReadOnlyList<RewardItem> ForChallenges)
{
    public static MatchPrize Of(PVP_ScoreData score)
    {
        var match = PVP_ChallengesManager.Self;
        var (rank, rules) = (match.MultiplayerData.GetPlayerRank(score.an), match.m_PVPCurrentFightData);
        return new(rank, match.WageringManager.GetWinningAmount(rank, score.an), rules?.GetTrophiesWinLose(rank - 1) ?? 0,
            rules?.GetRankReward(rank)?.Rewards ?? [], score.cc > 0 ? rules?.GetProgressionReward((int)score.cc)?.Rewards ?? [] : []);
    }

    /// Without the pot and the trophies. Each kind once.
    public List<RewardItem> Rewards => RewardViews.Together([.. ForChallenges, .. ForRank]);
}
