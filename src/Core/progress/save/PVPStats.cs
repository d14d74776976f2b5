namespace Kestrova;

/// How the player did against others.
public sealed class PVPStats : BasePlayerData
{
    public ulong wins;

    /// -1 before the first match.
    public int winStreak = -1;

    public int winStreakMax;
    public ulong played, playedPrivate, challengesWon, challengesPlayed;
    public double totalTime;

    public PVPStats() => pk = "pvp_stats";

    /// `avgCompletionRate` is the percentage of challenges won, `avgMatchTimeTaken` is in seconds.
    public double avgCompletionRate => challengesPlayed == 0 ? 0 : Math.Round((double)(challengesWon * 100f / challengesPlayed), 2);
    public double avgMatchTimeTaken => played == 0 || totalTime < 1 ? 0 : Math.Round(totalTime / played, 2);

    public void UpdateStats(int rank, float matchTimeTaken, bool bPrivateMatch)
    {
        if (rank == 1)
        {
            wins++;
            winStreakMax = Math.Max(winStreakMax, ++winStreak);
        }
        else
            winStreak = -1;
        played++;
        if (bPrivateMatch)
            playedPrivate++;
        totalTime += matchTimeTaken;
    }

    public void UpdateChallenge(bool bWin)
    {
        if (bWin)
            challengesWon++;
        challengesPlayed++;
    }
}
