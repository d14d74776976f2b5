namespace Kestrova;

/// <summary>
/// What a player takes home from a match: a share of the pot, trophies, and rewards for the place (<paramref name="Rank"/>) and for each challenge won. Nothing for a player
/// who has left.
/// </summary>
public sealed record MatchPrize(int Rank, int PotWinnings, int Trophies, IReadOnlyList<RewardItem> ForPlace, IReadOnlyList<RewardItem> ForChallenges)
{
    public static MatchPrize FromScore(PVP_ScoreData score)
    {
        var match = PVP_ChallengesManager.Self;
        var playerNumber = score.an;
        var rank = match.MultiplayerData.GetPlayerRank(playerNumber);
        return match.MultiplayerData.HasLeft(playerNumber)
            ? new(rank, 0, 0, [], [])
            : FromRules(match.m_PVPCurrentFightData, rank, completedChallenges: (int)score.cc, match.WageringManager.GetWinningAmount(rank, playerNumber));
    }

    static MatchPrize FromRules(PVPFightData? rules, int rank, int completedChallenges, int potWinnings)
    {
        var trophies = rules?.GetTrophiesWinLose(rank - 1) ?? 0;
        var forPlace = rules?.GetRankReward(rank)?.Rewards;
        var forChallenges = completedChallenges > 0 ? rules?.GetProgressionReward(completedChallenges)?.Rewards : null;
        return new(rank, potWinnings, trophies, forPlace ?? [], forChallenges ?? []);
    }

    /// <summary>All rewards but the pot and the trophies, each kind once.</summary>
    public List<RewardItem> Rewards => Utility.MergeRewards([.. ForChallenges, .. ForPlace]);

    /// <summary>Pays the player in one save. Energy and experience among the rewards are left out.</summary>
    public void Pay(CurrencyType potCurrency, float matchDuration)
    {
        using var _ = PersistentDataManager.SaveTogether();
        PersistentDataManager.playerData!.UnpaidPlace = 0;
        PersistentDataManager.StatsPVP.UpdateStats(Rank, matchDuration, bPrivateMatch: false);
        if (PotWinnings > 0)
            PersistentDataManager.AdjustCurrency($"{potCurrency}", PotWinnings);

        if (Trophies != 0)
            PersistentDataManager.AdjustTrophies(Trophies);

        foreach (var item in ForChallenges.Concat(ForPlace))
            if (item._type is not (ContentItemType.None or ContentItemType.Energy or ContentItemType.XP))
                PersistentDataManager.AddRewardItemToPlayerInventory(item, "PVP");

        PersistentDataManager.SavePlayerData();
    }

    /// <summary>Pays a player who had finished all challenges, but left before the match was over for everybody.</summary>
    public static void PayOutstandingPrize()
    {
        if (PersistentDataManager.playerData is not { UnpaidPlace: > 0 } player || PVPFightData.Load() is not { } rules)
            return;

        var prize = FromRules(rules, player.UnpaidPlace, player.UnpaidChallenges, player.UnpaidShare);

        // The saved place is the worst that was still possible: no trophies are lost for it.
        (prize with { Trophies = Math.Max(0, prize.Trophies) }).Pay(rules.m_eWagerCurrencyType, rules.MissionDuration);
    }
}
