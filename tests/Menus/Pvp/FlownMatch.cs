namespace Kestrova.Tests;

/// <summary>A finished match of up to five pilots, as the game remembers it. The player is number 1.</summary>
static class FlownMatch
{
    /// <summary>Takes for each pilot, in the order of their numbers, how many of the three challenges they won, and whether they staked.</summary>
    public static void SetUpWinsAndStakes(params (int Won, bool HasStaked)[] pilots)
    {
        var match = PVP_ChallengesManager.Self;
        match.SetPvpChallengsData(match.m_PVPCurrentFightData!.MissionPK, seed: 42);
        foreach (var (index, (won, hasStaked)) in pilots.Index())
        {
            var pilot = match.MultiplayerData.AddPlayer(index + 1);
            pilot.Details.Introduce($"Pilot {index + 1}", "PL", "");
            for (var challenge = 0; challenge < 3; challenge++)
                pilot.ChallengeProgress.AddChallenge(elapsedTime: 40 + index, challenge, challenge < won ? PVP_CHALLENGE_STATUS.Completed : PVP_CHALLENGE_STATUS.Failed);

            pilot.Score.SetScore(pilot.ChallengeProgress);
            if (hasStaked)
                match.WageringManager.AddMaxWager(pilot.ActorNumber);
        }
    }
}
