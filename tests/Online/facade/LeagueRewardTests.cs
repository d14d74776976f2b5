/*
 * Lets two players join a league, has only Ada fly, and moves the services' clock on by a week.
 * Both games are then started anew, and asking for the running leagues must bring the reward to
 * Ada alone.
 */
namespace Kestrova.Tests;

public sealed class LeagueRewardTests : TwoPlayers
{
    static HV_League Join(OnlinePlayer player)
    {
        player.Hear(online => online.GetRunningLeagues_HV(null));
        var league = player.Heard<List<HV_League>>().Find(league => league.bIsSessionBased)!;
        player.Hear(online => online.SelectLeague(league), 2);
        return league;
    }

    /// <summary>
    /// SelectOpponent has to come first, as it sets up the CurrentSession that is then filled with
    /// a win and the score and sent off.
    /// </summary>
    static void Fly(OnlinePlayer player, HV_League league, double score) => player.Hear(online =>
    {
        online.SelectOpponent(HV_AsyncMultiplayer.Instance!.userName + "bot", league, null);
        (online.CurrentSession!.result, online.CurrentSession.from.score, online.CurrentSession.bTempSession) = (HV_Result_Type.Win, score, true);
        online.SendSession(null, null);
    }, 2);

    [Fact]
    public void Who_has_flown_is_paid_for_a_league_that_ended_while_he_was_away()
    {
        var league = Join(ada);
        Join(bora);
        Fly(ada, league, 9_999_999);
        ada.Hear(online => online.GetNearByGameScores(league.leaderboardConfigs[0].id, 3, 2, 2, null, null));
        var board = ada.Heard<HV_GameScores>();
        Assert.Equal((1, true, 3, 3), (board.you!.rank, board.you.DidPlayed, board.global.Count, board.nearBy.Count));

        // The week passes before the new games exist, so they meet the league only after its end.
        services.Clock.Move(TimeSpan.FromDays(7));
        (ada, bora) = (new(services, ada), new(services, bora));
        ada.Hear(online => online.GetRunningLeagues_HV(null), 6);
        var reward = Assert.Single(ada.Heard<List<HV_LeagueRewardData>>());
        Assert.Equal((league.id, 1, 9_999_999), (reward.league.id, reward.you.rank, reward.you.score));
        bora.Hear(online => online.GetRunningLeagues_HV(null), 5);
        // Bora joined but never flew. No reward data was heard, so Heard throws.
        Assert.Throws<InvalidOperationException>(bora.Heard<List<HV_LeagueRewardData>>);
        Assert.Empty(ada.Player.existingLeagues);
        Assert.Empty(bora.Player.existingLeagues);
    }
}
