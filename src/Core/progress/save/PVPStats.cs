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
}
