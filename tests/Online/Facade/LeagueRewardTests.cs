/*
 * Lets two players fly in a league, moves the clock past its end and checks which rewards are
 * offered. Join picks the league and Fly sends a won session with a given score; both work on the
 * league object that the player's own game received. One test keeps the game open over the end,
 * the other starts it again a week later.
 */
namespace Kestrova.Tests;

public sealed class LeagueRewardTests : TwoPlayerTest
{
    static HV_League Join(OnlinePlayer player)
    {
        player.CallAndCollectEvents(online => online.GetRunningLeagues_HV(null));
        var league = player.GetReceived<List<HV_League>>().Find(league => league.bIsSessionBased)!;
        player.CallAndCollectEvents(online => online.SelectLeague(league), minEvents: 2);
        return league;
    }

    /// <summary>
    /// SelectOpponent comes first, as it provides the current session that the lines after it fill
    /// in. The result and the score must be set before SendSession.
    /// </summary>
    static void Fly(OnlinePlayer player, HV_League league, double score) => player.CallAndCollectEvents(online =>
    {
        online.SelectOpponent(HV_AsyncMultiplayer.Instance!.userName + "bot", league, null);
        online.CurrentSession!.result = HV_Result_Type.Win;
        online.CurrentSession.from.score = score;
        online.CurrentSession.bTempSession = true;
        online.SendSession(null, null);
    }, minEvents: 2);

    /// <summary>With <paramref name="hasOtherBoard"/> the league has another leaderboard, which the services don't know.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_league_may_end_while_somebody_plays(bool hasOtherBoard)
    {
        var league = Join(ada);
        // The extra board goes to the front, so index ^1 finds the real one in both cases.
        if (hasOtherBoard)
            league.leaderboardConfigs.Insert(0, new() { id = "1" });

        Fly(ada, league, 100_000);
        ada.CallAndCollectEvents(online => online.GetNearByGameScores(league.leaderboardConfigs[^1].id, top: 3, higher: 2, lower: 2, null, null));
        league.leaderboardConfigs[^1].you = ada.GetReceived<HV_GameScores>().you;   // the league knows the player's place, as in live events
        Assert.Equal(1, league.leaderboardConfigs[^1].you!.rank);
        // One point more than Ada's 100,000 puts Bora first, after Ada's game has stored rank 1.
        // The reward must therefore use a fresh rank, not the stored one.
        Fly(bora, Join(bora), 100_001);
        ada.CallAndCollectEvents(online => online.StartPollingNotifications(10, null));
        var ends = DateTimeOffset.FromUnixTimeSeconds(league.endTimeStamp);
        services.Clock.Set(ends.AddSeconds(-20));
        // The clock of the services has jumped to 20 seconds before the end, so the game asks for
        // the time to catch up.
        ada.CallAndCollectEvents(online => online.GetCurrentTime(null));
        var places = new List<long>();
        HV_AsyncMultiplayer.OnCanProcessLeagueRewards.Add(rewards =>
        {
            // Marks the rewards as handed out, as a game would after paying them.
            rewards.ForEach(reward => reward.bIsRewarded = true);
            places.AddRange(rewards.Select(reward => reward.you.rank));
        });
        // The end passes after 20 of the 80 seconds, which leaves 60 for the game to fetch the
        // result.
        for (var second = 0; second < 80; second++)
        {
            services.Clock.Move(TimeSpan.FromSeconds(1));
            ada.Run(1);
        }

        Assert.Equal(HV_LeagueStatus.Completed, league.Status);
        // A single entry also shows that the reward was offered once, with Ada's new second place.
        Assert.Equal([2], places);
        Assert.Empty(ada.Player.existingLeagues);
    }

    [Fact]
    public void A_player_who_has_flown_is_paid_for_a_league_that_ended_meanwhile()
    {
        var league = Join(ada);
        // Bora joins but doesn't fly, so he is the one who must get no reward.
        Join(bora);
        Fly(ada, league, 399_999);
        ada.CallAndCollectEvents(online => online.GetNearByGameScores(league.leaderboardConfigs[0].id, top: 3, higher: 2, lower: 2, null, null));
        var board = ada.GetReceived<HV_GameScores>();
        Assert.Equal(1, board.you!.rank);
        Assert.True(board.you.DidPlayed);
        Assert.Equal(3, board.global.Count);
        // Two higher and two lower were asked for, but nobody is above rank 1: 0 + Ada + 2 gives
        // 3.
        Assert.Equal(3, board.nearBy.Count);

        services.Clock.Move(TimeSpan.FromDays(7));
        ada = new(services, ada);
        bora = new(services, bora);
        // Ada waits for one event more than Bora does below, as hers include the list of rewards.
        ada.CallAndCollectEvents(online => online.GetRunningLeagues_HV(null), minEvents: 6);
        var reward = Assert.Single(ada.GetReceived<List<HV_LeagueRewardData>>());
        Assert.Equal(league.id, reward.league.id);
        Assert.Equal(1, reward.you.rank);
        Assert.Equal(399_999, reward.you.score);
        bora.CallAndCollectEvents(online => online.GetRunningLeagues_HV(null), minEvents: 5);
        // GetReceived takes the first match and throws if there is none, so the exception shows
        // that no list of rewards came.
        Assert.Throws<InvalidOperationException>(bora.GetReceived<List<HV_LeagueRewardData>>);
        Assert.Empty(ada.Player.existingLeagues);
        Assert.Empty(bora.Player.existingLeagues);
    }
}
