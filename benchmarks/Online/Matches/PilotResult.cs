namespace Kestrova.Benchmarks.Online;

/// <summary>
/// A pilot's prize for a match, and the result as that pilot's game shows it. <see cref="Standings"/> lists all players as
/// "number:completed challenges:seconds".
/// </summary>
sealed record PilotResult(string Room, string Standings, string Challenges, int Rank, bool HasStaked, int Cash, long Pot, int StakeCount, int HumanStakeCount)
{
    const int HundredPercent = 100;

    /// <summary>Reads the result from the current game, for the player with this number.</summary>
    public static PilotResult FromCurrentGame(int playerNumber, int rank, int cash)
    {
        var match = PVP_ChallengesManager.Self;
        var standings = match.MultiplayerData.Standings;
        var staked = standings.Where(score => match.WageringManager.HasWagered(score.an)).ToList();
        return new(PhotonManager.CurrentRoomName, string.Join(' ', standings.Select(score => $"{score.an}:{score.cc}:{score.tt:F2}")),
            string.Join(' ', match.missionChallengeList.Select(challenge => challenge.pk)), rank, match.WageringManager.HasWagered(playerNumber), cash,
            match.WageringManager.TotalWager, staked.Count, staked.Count(score => !score.IsBot));
    }

    /// <summary>Checks the prize: nothing without a stake; the whole pot for a single stake; otherwise each rank's share.</summary>
    public bool IsRight(IReadOnlyList<int> shares)
    {
        if (!HasStaked)
            return Cash == 0;

        var share = StakeCount == 1 ? HundredPercent : shares.ElementAtOrDefault(Rank - 1);
        return Cash == (long)Math.Round(Pot * (double)share / HundredPercent, MidpointRounding.ToEven);
    }
}
