namespace Kestrova;

/// <summary>The player's place in a finished league, for which the game owes a reward.</summary>
public sealed class HV_LeagueRewardData
{
    public readonly HV_League league;
    public readonly HV_GameScore you;

    /// <summary>The settings of the board that the place is on.</summary>
    public readonly HV_LeaderboardConfig? lbConfig;

    /// <summary>True once the player has been paid.</summary>
    public bool bIsRewarded;

    /// <summary>Also makes this the player's place on the league's board.</summary>
    public HV_LeagueRewardData(HV_League league, HV_GameScore you)
    {
        this.league = league;
        this.you = you;
        var boardId = you.id;
        lbConfig = league.leaderboardConfigs.Find(board => board.id == boardId);
        if (lbConfig != null)
        {
            lbConfig.you = you;
            lbConfig.totalEntries = you.totalEntries;
            lbConfig.totalScore = you.totalScore;
        }
    }

    public string userName => you.userName;
}
