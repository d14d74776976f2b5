/*
 * Drives the inbox against a service whose replies are encrypted JSON, built by Entry and Reply
 * and put in place by Send. Refresh asks for the list, waits for the callback and returns the ids
 * as a short string, in which "own" stands for a reward that the game itself put in. Several tests
 * restart the game between two looks at the inbox, because the files survive a restart and what is
 * in memory should not be needed.
 */
using System.Text.Json;
using HVPlugins.InboxSystem;

namespace Kestrova.Tests;

public sealed class InboxTests : IDisposable
{
    /// <summary>
    /// Read once for the whole class, so that the start and end of an entry and the server time of
    /// a reply count from the same moment.
    /// </summary>
    static readonly long StartMillis = Util.GetMilliSeconds(DateTime.UtcNow);

    readonly PluginGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>The reward can be had in the time from <paramref name="from"/> to <paramref name="until"/>, both in milliseconds after the start of the test.</summary>
    static string Entry(int id, long from = -10, long until = 600_000, string data = "2;2|0|25", int priority = 0) =>
        $$"""{"rwd_id":{{id}},"rwd_name":"one[br]two","rwd_data":"{{data}}","create_ts":{{StartMillis + from}},"expire_ts":{{StartMillis + until}},"priority":{{priority}}}""";

    static string Reply(string entries, string status = "ok", string sortBy = "", string version = "7") => CryptoUtil.EncryptData(
        $$"""{"status":"{{status}}","sortBy":"{{sortBy}}","rewardVersion":"{{version}}","serverTime":{{StartMillis}},"rewardResponseList":[{{entries}}]}""")!;

    /// <summary>
    /// The same reply goes to every request, whatever its path, until Answer is set again.
    /// </summary>
    void Send(string reply) => game.Answer = _ => new(reply);

    string Refresh() => Ids(game.Receive<List<Reward>>(callback => Inbox.RefreshServerInboxData((list, _) => callback(list), shouldAssignImages: true, "Deutsch", 0)));

    /// <summary>
    /// A missing list gives "none" and an empty one gives "", so that a failed refresh can't pass
    /// for an empty inbox.
    /// </summary>
    static string Ids(IEnumerable<Reward>? list) => string.Join(' ', list?.Select(reward => reward.IsLocal ? "own" : $"{reward.RewardId}") ?? ["none"]);

    [Fact]
    public void The_inbox_holds_what_can_be_had_now_until_the_player_has_it()
    {
        // Entry 1 ended 1 ms before the start, entry 2 begins five minutes after it, and entry 3
        // is open now, so it alone is listed beside the game's own reward.
        Send(Reply($"{Entry(1, until: -1)},{Entry(2, from: 300_000)},{Entry(3)}"));
        Assert.True(Inbox.PushLocalRewardToInbox(new() { RewardName = "Own", RewardData = "2;1|0|5" }, 0));
        Assert.Equal("3 own", Refresh());
        Assert.Equal(3, Inbox.GetNewRewardCount());   // with entry 2, which begins later
        var request = JsonElement.Parse(game.GetLastRequestByPath("inbox").Body);
        Assert.Equal("Deutsch", request.GetProperty("lan").GetString());
        // No reply had been read when this request went out, so it carries the starting version.
        // Once the reply with version 7 is stored, later requests send that instead, as checked at
        // the end.
        Assert.Equal("0.0", request.GetProperty("rewardVersion").GetString());
        Assert.Equal("one\ntwo", Inbox.GetReward(3)!.RewardName);

        Inbox.GetReward(3)!.SetIsRewardCollected(true);
        Assert.Equal("own", Ids(Inbox.GetAllRewardList()));
        Assert.Equal(2, Inbox.GetNewRewardCount());
        // With the service failing after the restart, the list can only come from the files. Entry
        // 3 has to stay collected there, and the version has to be stored too.
        game.Restart();
        game.Answer = _ => new("", 503);
        Assert.Equal("own", Refresh());
        Assert.Equal("7", JsonElement.Parse(game.GetLastRequestByPath("inbox").Body).GetProperty("rewardVersion").GetString());
    }

    [Theory]
    [InlineData("PRIORITY", "2 1 3")]
    [InlineData("create_ts", "3 2 1")]
    [InlineData("expire_ts", "1 3 2")]
    [InlineData("colour", "1 2 3")]
    public void The_service_chooses_the_order(string sortBy, string ids)
    {
        // Smaller values come first: by priority, 2 (with 1) goes before 1 and 3, which tie at 5
        // and keep the order of the reply. By expiry the order is 1000, 2000, 3000, thus 1 3 2. An
        // unknown sort key leaves the order of the reply, and a key in capitals is understood.
        Send(Reply($"{Entry(1, -1, 1000, priority: 5)},{Entry(2, -2, 3000, priority: 1)},{Entry(3, -3, 2000, priority: 5)}", sortBy: sortBy));
        Assert.Equal(ids, Refresh());
    }

    [Fact]
    public void Whatever_the_service_says_nothing_is_lost()
    {
        Send(Reply(Entry(1)));
        Refresh();
        Inbox.PushLocalRewardToInbox(new(), 0);
        // From a failed request and an empty body to 50 MiB of zeros, valid encryption around the
        // wrong JSON, an error status and a null entry. A correct reply with no entries is among
        // them as well: it doesn't remove a reward received earlier.
        LocalServer.Response[] answers =
        [
            new("", 503), new(""), new("<!DOCTYPE html>Log in first"), new(new byte[50 << 20]), new(CryptoUtil.EncryptData("[1]")!),
            new(CryptoUtil.EncryptData("""{"status":"ok","rewardVersion":7}""")!), new(Reply("", "error")), new(Reply("")), new(Reply("null")),
        ];
        foreach (var answer in answers)
        {
            game.Answer = _ => answer;
            Assert.Equal("1 own", Refresh());
            // The first look tests the list in memory, the second what was written to the files.
            // Answer belongs to PluginGame and so stays the same after the restart.
            game.Restart();
            Assert.Equal("1 own", Refresh());
        }
    }

    [Fact]
    public void What_the_game_itself_puts_in_stays_apart_and_outlives_a_restart()
    {
        Reward twice = new();
        Assert.True(Inbox.PushLocalRewardToInbox(twice, 0));
        // The same object can't be put in twice, and a reward whose expiry has passed isn't taken
        // at all.
        Assert.False(Inbox.PushLocalRewardToInbox(twice, 0));
        Assert.False(Inbox.PushLocalRewardToInbox(new() { ExpiredTimeStamp = 1 }, 0));
        game.Restart();
        for (var i = 0; i < 3; i++)   // three at the same moment, before the inbox is read
            Assert.True(Inbox.PushLocalRewardToInbox(new(), 0));

        game.Restart();
        var all = Inbox.RefreshLocalInboxData(0)!;
        all[1].SetIsRewardCollected(true);
        // One from before the restart and three new ones make 4. Pushing before the stored inbox
        // has been read must add to it, not replace it.
        Assert.Equal(4, all.Count);
        // Only the collected one may go, so rewards pushed at the same moment must be told apart.
        Assert.Equal(3, Inbox.RefreshLocalInboxData(0)!.Count);
    }

    /// <summary>A clock that is ahead hides a reward as expired. When it is right again, the reward must be there.</summary>
    [Fact]
    public void Nothing_is_thrown_away_by_a_clock_that_may_be_wrong()
    {
        Inbox.PushLocalRewardToInbox(new() { ExpiredTimeStamp = Util.GetMilliSeconds(DateTime.UtcNow) + 600_000 }, 0);
        game.Restart();
        // The reward ends in 600 seconds and the time passed in is 1000 seconds ahead, so it is
        // hidden. The restart that follows proves it was not removed from the files.
        Assert.Equal("", Ids(Inbox.RefreshLocalInboxData(Util.GetMilliSeconds(DateTime.UtcNow) + 1_000_000)));
        game.Restart();
        Assert.Equal("own", Ids(Inbox.RefreshLocalInboxData(0)));
    }

    [Fact]
    public void Our_service_writes_in_the_players_language()
    {
        using var services = new LocalServices();
        // Must come after the PluginGame is made, and again after a restart, because its start
        // sets this address to its own server.
        ProjectManager.Instance.inboxSystemUrl = services.Url + "inbox";
        Refresh();
        Assert.StartsWith("Neuer Monat", Inbox.GetAllRewardList()![0].RewardName);
    }
}
