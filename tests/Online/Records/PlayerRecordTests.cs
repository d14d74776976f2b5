/*
 * Checks that the leagues a player has joined, their event data and the hacker mark survive a new
 * login. One player changes these records through the local services, and a second session for the
 * same account then reads them back. The leagues must be fetched first, since the test takes its
 * ids from that list.
 */
namespace Kestrova.Tests;

public sealed class PlayerRecordTests : IDisposable
{
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    static HV_League League(string id, params string[] boards)
    {
        var league = new HV_League { id = id, type_id = "type " + id };
        // Boards with this parameter are divided by event group, so they are stored together with
        // the player's group.
        league.leaderboardConfigs.AddRange(boards.Select(board => new HV_LeaderboardConfig { id = board, extra_param = "user.attrib.event_group_id" }));
        return league;
    }

    [Fact]
    public void Leagues_and_events_are_there_again_after_the_next_login()
    {
        using var ada = new OnlinePlayer(services, "Ada");
        var player = ada.Player;
        Assert.Equal("Ada", player.user.name);
        Assert.Equal(ada.Id, player.userName);

        ada.CallAndCollectEvents(online => online.GetRunningLeagues_HV(null));
        var first = player.leagues.leagueList[0].id;
        var second = player.leagues.leagueList[1].id;
        // Each change raises at least two events. The text of the second one shows what was
        // reported, and the change itself must return true.
        string Change(Func<bool> change) => ada.CallAndCollectEvents(_ => Assert.True(change()), minEvents: 2).Split("), ")[1];
        Assert.StartsWith("OnUpdateExistingEventsDataSuccessEvent", Change(() => player.UpdateExistingEventsData(first, "one", event_group: "g7")));
        Assert.EndsWith($", type {first}type {second})", Change(() => player.AddExistingLeagues([League(first, "a", "b"), League(second)])));
        Change(() => player.UpdateExistingEventsData("3", "gone"));
        Assert.True(player.AddExistingLeague(League(first, "a", "b")));   // succeeds, though nothing changes
        // This league has no type id and is refused.
        Assert.False(player.AddExistingLeague(new() { id = "5" }));
        Assert.EndsWith($", {second};)", Change(() => player.RemoveExistingLeague(second)));
        Assert.False(player.RemoveExistingLeague(second));
        ada.CallAndCollectEvents(_ => player.SetHacker());

        using var restarted = new OnlinePlayer(services, ada);
        var again = restarted.Player;
        // Event data was saved for the first league and for "3", and just the first comes back.
        Assert.Equal([first], again.existingEventsData.Keys);
        Assert.Equal("type " + first, again.GetExistingLeagueTypeID(first));
        var (league, values) = HV_Player.GetLeagueDecoded(again.existingLeagues["type " + first]);
        Assert.Equal(first, league);
        Assert.Equal("g7", values["a"]);
        Assert.Equal("g7", values["b"]);
        Assert.True(again.user.bIsHacker);
        Assert.Equal("g7", again.user.event_group_id);
        // The stored form is the league id, "|||", then board and group with ^;^ between them and
        // ^,^ after each pair. GetLeagueDecoded takes it apart again.
        Assert.Equal(first + "|||a^;^g7^,^b^;^g7^,^", again.CreateUser().existingLeagues["type " + first]);
    }
}
