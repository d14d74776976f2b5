/*
 * Tests friend requests, messages, the limits on them and the search for profiles, by sending
 * requests to a LocalServices instance that belongs to one test. Each PlayerClient stands for one
 * player; RequireSuccess gives the content of a reply that must succeed, while GetErrorCode and
 * GetReason read a refusal. Mail fetches a player's mailbox, where the tests see what another
 * player's request has caused. Limits and messages run out when a test moves services.Clock, so
 * nothing here waits in real time.
 */
using System.Text.Json;

namespace Services.Tests;

/// <summary>Players who know each other, and the messages that go between them.</summary>
public sealed class FriendServiceTests : IDisposable
{
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    static async Task<List<JsonElement>> Mail(PlayerClient player) =>
        [.. PlayerClient.RequireSuccess(await player.CallBackend("GET notifications/{me}")).GetProperty("notifications").GetProperty("msgs").EnumerateArray()];

    [Fact]
    public async Task Friends_are_those_who_both_said_so()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url, "Ada");
        using var bora = await PlayerClient.CreatePlayer(services.Url, "Bora");
        // One receiver doesn't exist. The request succeeds nevertheless and reaches Bora.
        PlayerClient.RequireSuccess(await ada.CallBackend("POST social/graph/{me}/friend_requests",
            ("friends", $$"""[{"mode":"username","id":"{{bora.Id}}"},{"mode":"username","id":"nobody"}]""")));
        var request = Assert.Single(await Mail(bora)).GetProperty("custom");
        Assert.Equal($$"""{"name":"Ada","username":"{{ada.Id}}"}""", request.GetProperty("from").ToString());
        // Ada tries to accept her own request in Bora's name. The refusal must not use up the
        // request, since Bora accepts the same req_id next.
        Assert.Equal(RefusalCode.NotFound, PlayerClient.GetErrorCode(await ada.CallBackend("POST social/graph/{me}/friend_requests/reply",
            ("req_id", request.GetProperty("req_id").GetString()!), ("friend:mode", "username"), ("friend:id", bora.Id), ("reply", "accept"))));
        PlayerClient.RequireSuccess(await bora.CallBackend("POST social/graph/{me}/friend_requests/reply",
            ("req_id", request.GetProperty("req_id").GetString()!), ("friend:mode", "username"), ("friend:id", ada.Id), ("reply", "accept")));
        // One acceptance makes the friendship mutual: each has the other as the single friend.
        foreach (var (player, friend) in new[] { (ada, "Bora"), (bora, "Ada") })
            Assert.Equal(friend,
                Assert.Single(PlayerClient.RequireSuccess(await player.CallBackend("GET social/graph/{me}", ("show", "all"))).GetProperty("friends").EnumerateArray())
                    .GetProperty("attribs").GetProperty("name").GetString());
    }

    [Fact]
    public async Task A_message_is_repeated_until_it_must_have_arrived()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        Task<JsonElement> Post(string kind, string custom = "x") => ada.CallBackend($"POST notifications/username/{bora.Id}/post", ("msg", kind), ($"custom:{custom}", "1"));
        PlayerClient.RequireSuccess(await Post("hello"));
        // Two kinds of message that a player may not send, and the custom field 'from', which
        // names the sender in a friend request. A player who could set it could name somebody
        // else.
        foreach (var (kind, custom) in new[] { ("Clan_dissolved", "x"), ("League_Completed", "x"), ("hello", "from") })
            Assert.Equal(RefusalCode.NotAllowed, PlayerClient.GetErrorCode(await Post(kind, custom)));

        Assert.Single(await Mail(bora));
        PlayerClient.RequireSuccess(await Post("again"));
        // Newest first, and 'hello' is there again although Bora has already fetched it once.
        Assert.Equal(["again", "hello"], (await Mail(bora)).Select(message => message.GetProperty("msg").GetString()));
        services.Clock.Move(TimeSpan.FromSeconds(60));
        Assert.Empty(await Mail(bora));
        Assert.Equal(RefusalCode.NotAllowed, PlayerClient.GetErrorCode(await ada.CallBackend($"GET notifications/username/{bora.Id}")));
    }

    /// <summary>The services look up each player whom a request names, while all others wait, and write to them.</summary>
    [Theory]
    [InlineData("social/graph/{me}/friend_requests", "friends"), InlineData("invites/{me}/send", "to"), InlineData("groups/clan/{clan}/invites", "users")]
    [InlineData("groups/clan/{clan}/admins", "users"), InlineData("gifts/{me}/send", "to"), InlineData("gifts/{me}/request/new", "users")]
    public async Task A_request_names_fifty_players_at_most(string path, string field)
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        path = path.Replace("{clan}", await ada.CreateClan("Aces"));
        // Sends the fields of several paths at once, so that one helper serves them all. The same
        // player is named repeatedly, so the limit is on entries, not on different players.
        Task<JsonElement> Ask(int count) => ada.CallBackend("POST " + path, ("request_from", "users"), ("items", """[{"item":"3f2a9d1c5b7e4f60a8c1d2e3f4a5b601","quantity":1}]"""),
            (field, JsonSerializer.Serialize(Enumerable.Repeat(new { mode = "username", id = bora.Id }, count))));
        // Fifty may still be refused for another reason, so this excludes just the code for a bad
        // request.
        Assert.NotEqual(RefusalCode.BadRequest, PlayerClient.GetErrorCode(await Ask(50)));
        Assert.Equal(RefusalCode.BadRequest, PlayerClient.GetErrorCode(await Ask(51)));
    }

    [Fact]
    public async Task A_stranger_pushes_nothing_out_of_a_mailbox()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var stranger = await PlayerClient.CreatePlayer(services.Url);
        Task<JsonElement> Fly(PlayerClient client, int notificationFlag = 1) =>
            client.CallBackend("POST session/{me}/new_completed", ("oppn:mode", "username"), ("oppn:id", ada.Id),
                ("my_score", "5"), ("result", "win"), ("send_notification", $"{notificationFlag}"));
        // The flag alternates between 0 and 1, so ten of the twenty matches ask for no
        // notification.
        for (var i = 0; i < 20; i++)
            PlayerClient.RequireSuccess(await Fly(stranger, i % 2));   // matches without a notification count, too, since Ada's history shows them

        Assert.Equal(RefusalCode.Limit, PlayerClient.GetErrorCode(await Fly(stranger)));
        // A gift by another path draws on the same allowance.
        Assert.Contains("Wait", PlayerClient.GetReason(await stranger.CallGameService("gifts/send_gift/", ("to", ada.Id), ("data", """{"type":"taunt"}"""))));
        services.Clock.Move(TimeSpan.FromMinutes(1));
        // Three guests with 20 matches each stay within their own limits, but use up the one of
        // the address that they share with the stranger.
        for (var guests = 0; guests < 3; guests++)   // guest accounts are free, so their address has a limit of its own
        {
            using var guest = await PlayerClient.CreatePlayer(services.Url);
            for (var i = 0; i < 20; i++)
                PlayerClient.RequireSuccess(await Fly(guest));
        }

        // The minute has renewed the stranger's own allowance, so this refusal comes from the
        // address.
        Assert.Equal(RefusalCode.Limit, PlayerClient.GetErrorCode(await Fly(stranger)));
    }

    [Fact]
    public async Task A_search_finds_addresses_only_by_their_exact_value()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url, "Ada");
        using var bora = await PlayerClient.CreatePlayer(services.Url, "Bora the Ninth");
        PlayerClient.RequireSuccess(await bora.CallBackend("POST profile/{me}", ("attrib:email", "bora@example.org"), ("attrib:device_id", "secret-device")));
        // Each condition becomes a 'query' field of its own, and a profile must meet all of them:
        // below, Bora's name fits but her level doesn't, which gives 0.
        async Task<int> Count(params string[] conditions) =>
            PlayerClient.RequireSuccess(await ada.CallBackend("POST profile/search", [.. conditions.Select(condition => ("query", condition))])).GetProperty("count").GetInt32();
        Assert.Equal(1, await Count("email=bora@example.org"));
        Assert.Equal(0, await Count("email~=bora"));
        // By device, even the exact value finds nobody.
        Assert.Equal(0, await Count("device_id=secret-device"));
        Assert.Equal(1, await Count("name~=NINTH"));
        Assert.Equal(0, await Count("name~=ninth", "level>=3"));
        Assert.Equal(50, await Count("level>=20"));   // the services' computer pilots
    }
}
