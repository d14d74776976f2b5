namespace Kestrova;

/// The player's place in a finished league, for which the game owes a reward.
public sealed class HV_LeagueRewardData
{
    public readonly HV_League league;
    public readonly HV_GameScore you;

    /// The settings of the board that the place is on.
    public readonly HV_LeaderboardConfig? lbConfig;

    /// True once the player has been paid.
    public bool bIsRewarded;

    /// Also makes this the player's place on the league's board.
    public HV_LeagueRewardData(HV_League league, HV_GameScore you)
    {
        (this.league, this.you, lbConfig) = (league, you, league.leaderboardConfigs.Find(board => board.id == you.id));
        if (lbConfig != null)
            (lbConfig.you, lbConfig.totalEntries, lbConfig.totalScore) = (you, you.totalEntries, you.totalScore);
    }

    public string userName => you.userName;
}
