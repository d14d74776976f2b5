namespace Kestrova;

/// The player has taken part in a league that is over, and is owed for it.
public sealed class HV_LeagueRewardData
{
    public readonly HV_League league;
    public readonly HV_GameScore you;

    /// The board on which he stands.
    public readonly HV_LeaderboardConfig? lbConfig;

    /// He has been paid.
    public bool bIsRewarded;

    /// His place there is that of the league, too, from now on.
    public HV_LeagueRewardData(HV_League league, HV_GameScore you)
    {
        (this.league, this.you, lbConfig) = (league, you, league.leaderboardConfigs.Find(board => board.id == you.id));
        if (lbConfig != null)
            (lbConfig.you, lbConfig.totalEntries, lbConfig.totalScore) = (you, you.totalEntries, you.totalScore);
    }

    public string userName => you.userName;
}
