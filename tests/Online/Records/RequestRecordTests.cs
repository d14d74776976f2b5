/*
 * Checks the lists of things that wait for the player: friend and clan requests, gifts, requests
 * for things, long lists fetched in parts, and rewards. The constructor sets the server clock to
 * Now, against which the expiry times are measured. The lists share one rule: an entry stands
 * there once under its id, and an answer, claim or collection counts once.
 */
namespace Kestrova.Tests;

public sealed class RequestRecordTests : IDisposable
{
    const long Now = 1_700_000_000;

    readonly Game game = new();

    public RequestRecordTests() => ServerTime.Set(Now);

    public void Dispose() => game.Dispose();

    static BXUser User(string name) => BXUser.Read(WireJson.Read($$"""{"attribs":{"username":"{{name}}","first_name":"A"} }""")!);

    /// <summary>
    /// The expiry here belongs to the request itself, while a gift's data may carry its own.
    /// </summary>
    static BXGiftRequest Gift(string id, string data, long expiry = 0) =>
        new(id) { sender = User("bob"), expiry_timestamp = expiry, items = [BXGiftItem.Read(WireJson.Read(data)!)] };

    [Fact]
    public void Requests_stand_once_in_their_list_until_they_are_answered()
    {
        var requests = new HV_FriendRequests();
        var ask = new BXFriendRequest("41", User("bob"), null);
        Assert.Equal(0, requests.AddFriendRequest(ask));
        // The same id returns the index of the entry already there. An empty id or a missing
        // sender gives -1 and adds nothing.
        Assert.Equal(0, requests.AddFriendRequest(ask));
        Assert.Equal(-1, requests.AddFriendRequest(ask with { req_id = "" }));
        Assert.Equal(-1, requests.AddFriendRequest(ask with { sender = null }));
        requests.AddFriendRequest(new("42", User("cem"), DateTime.UnixEpoch.AddSeconds(Now - 1)));
        // The second request ran out a second ago but still counts as pending.
        Assert.Equal(2, requests.PendingReplies);
        Assert.False(requests.requestList[0].bExpired);
        Assert.True(requests.requestList[1].bExpired);
        requests.requestList[0].Answer(isAccepted: true);
        // Adding an answered request again does not reopen it, so one reply stays pending.
        requests.AddFriendRequest(ask);
        Assert.Equal(1, requests.PendingReplies);
        Assert.Equal("41", requests.requestList[0].ToBackend()!.Value.req_id);
        Assert.Equal("bob", requests.requestList[0].userName);

        var joining = new HV_ClanJoinRequests();
        joining.AddRequest(new(Guid.NewGuid(), User("bob"), null), out var isNew);
        Assert.True(isNew);
        Assert.Equal("bob", joining.requestList[0].ToBackend().user!.id);
        Assert.Equal(-1, joining.AddRequest(default, out _));
    }

    /// <summary>
    /// 0 means no time limit. A gift that ends exactly now can still be claimed, one that ended a
    /// second ago cannot.
    /// </summary>
    [Theory, InlineData(0, true), InlineData(Now, true), InlineData(Now - 1, false)]
    public void A_gift_is_claimed_once_and_in_time(long expiry, bool isInTime)
    {
        var gifts = new HV_Gifts();
        // The expiry comes as a text here and as a number below, and both must be understood. All
        // these gifts share one id, so the list holds a single one.
        gifts.AddGift(Gift("77", $$"""{"item":"5","quantity":5,"expiry":"{{expiry}}"}"""));
        gifts.AddGift(Gift("77", """{"item":"5","quantity":5}"""));
        if (!isInTime)
            gifts.AddGift(Gift("77", $$"""{"item":"5","quantity":5,"expiry":{{expiry}}}"""));

        Assert.Equal(isInTime ? 1 : 0, gifts.UnClaimedGifts);
        Assert.Equal(isInTime, gifts.ClaimGift(gifts.giftList.Single()) != null);
        Assert.Null(gifts.ClaimGift(gifts.giftList.Single()));
    }

    [Fact]
    public void A_request_for_a_thing_runs_out()
    {
        var requests = new HV_GiftRequests();
        // 90,061 is 86,400 + 3,600 + 60 + 1 seconds, one of each unit. The second request ended 30
        // seconds ago and shows zeros instead of a negative time.
        requests.AddGiftRequest(Gift("1", """{"item":"5","quantity":5}""", Now + 90_061));
        requests.AddGiftRequest(Gift("2", """{"item":"5","quantity":5}""", Now - 30));
        Assert.Equal(["01 D:01 H:01 M:01 S", "00 D:00 H:00 M:00 S"], requests.requestList.Select(request => request.TimeRemainingStr));
        // One second more than the longest time left, which must stop at 0 and not go below.
        requests.Update(90_062);
        Assert.All(requests.requestList, request =>
        {
            Assert.Equal(0, request.timeRemaining);
            Assert.True(request.bExpired);
        });
        Assert.Equal(5L, requests.requestList[0].ToBackend()!.items[0].attribs["quantity"]);
        Assert.Equal(["item", "quantity"], new HV_GiftData(new("5", "kit", 5)).customData.Keys);
    }

    [Fact]
    public void Long_lists_are_asked_for_until_a_short_part_comes()
    {
        var requestedStarts = new List<int>();
        var pages = new Pages(10, (start, _) => requestedStarts.Add(start));
        // Before Start a received part asks for nothing.
        pages.FetchNext(receivedCount: 10);
        pages.Start();
        pages.Start();
        // A full part of 10 leads to a request from 10 on. The short part of 3 ends the list, so
        // the full part after it is ignored.
        pages.FetchNext(receivedCount: 10);
        pages.FetchNext(receivedCount: 3);
        pages.FetchNext(receivedCount: 10);
        Assert.Equal([0, 10], requestedStarts);
    }

    [Fact]
    public void A_reward_is_collected_once()
    {
        // The first reward is valid up to and including Now. The second has no points.
        var rewards = new HV_Rewards { rewardList = { new() { points = 5, expireOn = Now }, new() } };
        Assert.False(rewards.rewardList[0].IsExpired(Now));
        Assert.True(rewards.rewardList[0].IsExpired(Now + 1));
        Assert.NotNull(rewards.CollectReward(0));
        // No reward for an index before the list, one already collected, one without points, or
        // one past the end.
        Assert.All(new[] { -1, 0, 1, 2 }, index => Assert.Null(rewards.CollectReward(index)));

        var league = new HV_League { leaderboardConfigs = { new() { id = "a" } } };
        // The board is found by its id among the league's own, and that board takes over the
        // number of entries.
        var reward = new HV_LeagueRewardData(league, new() { id = "a", totalEntries = 7 });
        Assert.Equal(league.leaderboardConfigs[0], reward.lbConfig);
        Assert.Equal(7, league.leaderboardConfigs[0].totalEntries);
    }
}
