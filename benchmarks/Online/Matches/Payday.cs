namespace Kestrova.Benchmarks.Online;

/// What somebody got for a match, and how he sees its end.
sealed record Payday(string Room, string Standings, string Challenges, int Rank, bool HasStaked, int Cash, long Pot, int Stakes, int StakesOfPeople)
{
    const int Percent = 100;

    /// As the player of this number sees it at this moment.
    public static Payday Of(int number, int rank, int cash)
    {
        var match = PVP_ChallengesManager.Self;
        var standings = match.MultiplayerData.Standings;
        var staked = standings.Where(score => match.WageringManager.HasWagered(score.an)).ToList();
        return new(PhotonManager.CurrentRoomName, string.Join(' ', standings.Select(score => $"{score.an}:{score.cc}:{score.tt:F2}")),
            string.Join(' ', match.missionChallengeList.Select(challenge => challenge.pk)), rank, match.WageringManager.HasWagered(number), cash,
            match.WageringManager.TotalWager, staked.Count, staked.Count(score => !score.IsBot));
    }

    /// By the rules: without a stake there is nothing, a lone one takes it all, else each rank has its share.
    public bool IsRight(IReadOnlyList<int> shares) =>
        Cash == (!HasStaked ? 0 : Stakes == 1 ? Pot : (long)Math.Round(Pot * (double)shares.ElementAtOrDefault(Rank - 1) / Percent, MidpointRounding.ToEven));
}
