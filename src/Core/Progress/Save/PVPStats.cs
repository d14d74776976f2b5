namespace Kestrova;

/// <summary>How the player did against others.</summary>
public sealed class PVPStats : BasePlayerData
{
    public ulong wins;

    /// <summary>One less than the victories in a row; -1 before the first match and after each that wasn't won.</summary>
    public int winStreak = -1;

    public int winStreakMax;
    public ulong played;
    public ulong playedPrivate;
    public ulong challengesWon;
    public ulong challengesPlayed;
    public double totalTime;

    public PVPStats() => pk = "pvp_stats";

    /// <summary><see cref="avgCompletionRate"/> is the percentage of challenges won, <see cref="avgMatchTimeTaken"/> is in seconds.</summary>
    public double avgCompletionRate => challengesPlayed == 0 ? 0 : Math.Round((double)(challengesWon * 100f / challengesPlayed), 2);
    public double avgMatchTimeTaken => played == 0 || totalTime < 1 ? 0 : Math.Round(totalTime / played, 2);

    public void UpdateStats(int rank, float matchTimeTaken, bool bPrivateMatch)
    {
        if (rank == 1)
        {
            wins++;
            winStreak++;
            winStreakMax = Math.Max(winStreakMax, winStreak);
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
