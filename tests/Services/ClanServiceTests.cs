/*
 * Calls the backend as the games of several players would and checks what they get back: replies,
 * refusal codes, notifications and the clan's feed. A test founds a clan, mostly through
 * CreateClan, lets others join and then acts in turn, so later checks build on the state that
 * earlier calls left. RequireSuccess guards the calls that must work, and GetErrorCode reads the
 * reason of those that must not. GetFeed and GetMessageTypes squeeze lists into one text, so a
 * single comparison covers both content and order.
 */
using System.Text.Json;

namespace Services.Tests;

/// <summary>A clan's life, from its founding to its end, as its members' games see it.</summary>
public sealed class ClanServiceTests : IDisposable
{
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    /// <summary>
    /// The attributes are JSON, and existingEventsData is itself JSON in a string, hence the
    /// escaped quotes. An open clan lets players join at once, a closed one turns a join into a
    /// request.
    /// </summary>
    static Task<string> CreateClan(PlayerClient owner, string membership = "open") =>
        owner.CreateClan("Night Kettle", ("membership", membership), ("attributes", """{"tag":"NKT","customData":"tea","existingEventsData":"{\"1\":\"2\"}"}"""));

    /// <summary>
    /// Joins the types of the waiting messages with spaces, so an unexpected extra message fails a
    /// comparison too.
    /// </summary>
    static async Task<string> GetMessageTypes(PlayerClient player) =>
        string.Join(' ', PlayerClient.RequireSuccess(await player.CallBackend("GET notifications/{me}")).GetProperty("notifications").GetProperty("msgs").EnumerateArray()
            .Select(message => message.GetProperty("msg").GetString()));

    /// <summary>
    /// Asks for three entries and gets the latest ones, the newest last. A clan with fewer entries
    /// gives a shorter text.
    /// </summary>
    static async Task<string> GetFeed(PlayerClient player, string clan) =>
        string.Join(' ', PlayerClient.RequireSuccess(await player.CallBackend($"GET groups/clan/{clan}/activities", ("limit", "3"))).GetProperty("activities").EnumerateArray()
            .Select(entry => entry.GetProperty("activity_type").GetString()));

    /// <summary>
    /// Names the player on whom a call acts, who isn't the caller, and appends further parameters
    /// such as the target role.
    /// </summary>
    static (string, string)[] User(PlayerClient player, params (string, string)[] more) => [("user:mode", "username"), ("user:id", player.Id), .. more];

    [Fact]
    public async Task Members_come_rise_fall_and_go_by_the_clans_rules()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url, "Ada");
        using var bora = await PlayerClient.CreatePlayer(services.Url, "Bora");
        using var cleo = await PlayerClient.CreatePlayer(services.Url, "Cleo");
        var clan = await CreateClan(ada, "closed");

        // Bora asks for the role of owner, but the clan is closed, so this yields only a request.
        // Until Ada accepts it, Bora can't even read the feed.
        var request = PlayerClient.RequireSuccess(await bora.CallBackend($"POST groups/clan/{clan}/user/{{me}}/join", ("role", "owner")))
            .GetProperty("membership_request_id").GetString();
        Assert.Equal(GroupRefusalCode.NotMember, PlayerClient.GetErrorCode(await bora.CallBackend($"GET groups/clan/{clan}/activities")));
        PlayerClient.RequireSuccess(await ada.CallBackend($"POST groups/clan/{clan}/membership/requests", ("requests", $$"""[{"accept":true,"request_ids":["{{request}}"]}]""")));
        Assert.Equal("clan_membership_accepted", await GetMessageTypes(bora));
        PlayerClient.RequireSuccess(await ada.CallBackend($"POST groups/clan/{clan}/invites", ("users", $$"""[{"mode":"username","id":"{{cleo.Id}}"}]""")));
        Assert.Equal("clan_invite", await GetMessageTypes(cleo));
        var invite = PlayerClient.RequireSuccess(await cleo.CallBackend("GET groups/clan/user/{me}/invites")).GetProperty("clan_invites")[0].GetProperty("id").GetString()!;
        // An invite with a made-up id is refused although Cleo does have one, so the id itself
        // counts.
        Assert.Equal(GroupRefusalCode.BadInvite,
            PlayerClient.GetErrorCode(await cleo.CallBackend($"POST groups/clan/{clan}/user/{{me}}/join", ("invite_id", Guid.NewGuid().ToString("N")))));
        PlayerClient.RequireSuccess(await cleo.CallBackend($"POST groups/clan/{clan}/user/{{me}}/join", ("invite_id", invite)));
        var members = PlayerClient.RequireSuccess(await bora.CallBackend($"GET groups/clan/{clan}/members")).GetProperty("members").EnumerateArray()
            .Select(member => member.GetProperty("attribs").GetProperty("name").GetString() + " " + member.GetProperty("role").GetString());
        // The order follows rank and not arrival, as Bora came in before Cleo. An accepted request
        // makes a rookie, whatever role was asked for, and an invite makes a member.
        Assert.Equal("Ada owner, Cleo member, Bora rookie", string.Join(", ", members));

        // A rookie may remove nobody of higher rank. The calls below raise Bora to co-leader and
        // try the limits of that rank: she can neither make herself owner, nor remove the owner,
        // nor demote another co-leader.
        Assert.Equal(GroupRefusalCode.NotAllowed, PlayerClient.GetErrorCode(await bora.CallBackend($"POST groups/clan/{clan}/user/{{me}}/remove", User(cleo))));
        PlayerClient.RequireSuccess(await ada.CallBackend($"POST groups/clan/{clan}/{{me}}/promote", User(bora, ("target_role", "co_leader"))));
        Assert.Equal(GroupRefusalCode.NotAllowed,
            PlayerClient.GetErrorCode(await bora.CallBackend($"POST groups/clan/{clan}/{{me}}/promote", User(bora, ("target_role", "owner")))));
        Assert.Equal(GroupRefusalCode.NotAllowed, PlayerClient.GetErrorCode(await bora.CallBackend($"POST groups/clan/{clan}/user/{{me}}/remove", User(ada))));
        PlayerClient.RequireSuccess(await ada.CallBackend($"POST groups/clan/{clan}/{{me}}/promote", User(cleo, ("target_role", "co_leader"))));
        Assert.Equal(GroupRefusalCode.NotAllowed,
            PlayerClient.GetErrorCode(await bora.CallBackend($"POST groups/clan/{clan}/{{me}}/demote", User(cleo, ("target_role", "member")))));
        // Once Cleo is a plain member again, she ranks below Bora, and the removal that failed
        // before succeeds.
        PlayerClient.RequireSuccess(await ada.CallBackend($"POST groups/clan/{clan}/{{me}}/demote", User(cleo, ("target_role", "member"))));
        PlayerClient.RequireSuccess(await bora.CallBackend($"POST groups/clan/{clan}/user/{{me}}/remove", User(cleo)));
        Assert.Equal("clan_member_removed", await GetMessageTypes(cleo));
        // Only the last three entries show: Cleo's rise, fall and removal. Bora's earlier
        // promotion is cut off by the limit, and the refused calls have left no entry.
        Assert.Equal("CLAN_MEMBER_PROMOTED CLAN_MEMBER_DEMOTED CLAN_MEMBER_REMOVED", await GetFeed(ada, clan));

        PlayerClient.RequireSuccess(await ada.CallBackend($"POST groups/clan/{clan}/user/{{me}}/leave"));
        PlayerClient.RequireSuccess(await ada.CallBackend($"POST groups/clan/{clan}/user/{{me}}/leave"));   // a retry, as the first reply was lost
        // When the owner leaves, the clan passes to Bora, the only one left. The count of 1 shows
        // that Ada's repeated leave took nobody else away.
        var ownClan = PlayerClient.RequireSuccess(await bora.CallBackend("GET profile/{me}")).GetProperty("groups").GetProperty("clan");
        Assert.Equal("owner", ownClan.GetProperty("role").GetProperty("name").GetString());
        Assert.Equal(1, ownClan.GetProperty("member_count").GetInt32());
        PlayerClient.RequireSuccess(await bora.CallBackend($"POST groups/clan/{clan}/user/{{me}}/leave"));
        // The clan ends with its last member, so even its former owner finds no group.
        Assert.Equal(GroupRefusalCode.NoGroup, PlayerClient.GetErrorCode(await bora.CallBackend($"GET groups/clan/{clan}")));
    }

    [Fact]
    public async Task A_clans_feed_takes_what_every_game_can_read_and_its_owner_names_as_many_leaders_as_they_like()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        var clan = await CreateClan(ada);
        // Sixty objects inside each other around the number 1, which is valid JSON but too deep.
        var deep = string.Concat(Enumerable.Repeat("""{"a":""", 60)) + 1 + new string('}', 60);
        // Three values that aren't objects, half a surrogate pair as a value and as a name, and
        // the deep object. Both the clan's feed and the player's own must refuse them.
        foreach (var message in new[] { "5", "[1]", "\"x\"", """{"a":"\ud800"}""", """{"\ud800":1}""", deep })
        {
            Assert.NotEqual(0, PlayerClient.GetErrorCode(await ada.CallBackend($"POST groups/clan/{clan}/msg/post", ("msg", message))));
            Assert.NotEqual(0, PlayerClient.GetErrorCode(await ada.CallBackend("POST activity/{me}/post", ("type", "A"), ("extra_data", message))));
        }

        // A whole surrogate pair is a proper character and passes. The feed then holds just the
        // founding and this message, so nothing refused has slipped in.
        PlayerClient.RequireSuccess(await ada.CallBackend($"POST groups/clan/{clan}/msg/post", ("msg", """{"a":"\ud83d\ude00"}""")));
        Assert.Equal("CLAN_JOINED CLAN_MSG", await GetFeed(ada, clan));
        // After the minute twenty posts pass through one route, and the next one through the other
        // route is over the limit. The two routes share one count.
        services.Clock.Move(TimeSpan.FromMinutes(1));
        for (var i = 0; i < 20; i++)
            PlayerClient.RequireSuccess(await ada.CallBackend($"POST groups/clan/{clan}/activities", ("type", "CLAN_MSG")));

        Assert.Equal(RefusalCode.Limit, PlayerClient.GetErrorCode(await ada.CallBackend($"POST groups/clan/{clan}/msg/post")));

        var others = await Task.WhenAll(Enumerable.Range(0, 4).Select(_ => PlayerClient.CreatePlayer(services.Url)));
        foreach (var other in others)
            PlayerClient.RequireSuccess(await other.CallBackend($"POST groups/clan/{clan}/user/{{me}}/join"));

        var users = JsonSerializer.Serialize(others.Select(other => new { mode = "username", id = other.Id }));
        // Four players are named in one call and four admins come back, so no fixed number of
        // leaders cuts the list short.
        Assert.Equal(4, PlayerClient.RequireSuccess(await ada.CallBackend($"POST groups/clan/{clan}/admins", ("users", users))).GetProperty("admins").GetArrayLength());
        Array.ForEach(others, other => other.Dispose());
    }

    [Fact]
    public async Task An_update_keeps_what_the_game_sends_empty()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        var clan = await CreateClan(ada);
        PlayerClient.RequireSuccess(await bora.CallBackend($"POST groups/clan/{clan}/user/{{me}}/join"));
        // Holds empty texts and a null, which must neither erase a value nor add a new attribute.
        const string empty = """{"customData":"","extra":"","existingEventsData":"","country":null}""";
        PlayerClient.RequireSuccess(await ada.CallBackend($"POST groups/clan/{clan}", ("name", "Day Kettle"), ("attributes", empty)));
        // Bora, who isn't the owner, may change existingEventsData, and her empty fields don't
        // count as changes. A new tag in the same kind of call is refused.
        PlayerClient.RequireSuccess(await bora.CallBackend($"POST groups/clan/{clan}", ("attributes", """{"customData":"","extra":"","existingEventsData":"{\"1\":\"3\"}"}""")));
        Assert.Equal(GroupRefusalCode.NotAllowed, PlayerClient.GetErrorCode(await bora.CallBackend($"POST groups/clan/{clan}", ("attributes", """{"tag":"BOR"}"""))));
        var shown = PlayerClient.RequireSuccess(await bora.CallBackend($"GET groups/clan/{clan}")).GetProperty("clan");
        Assert.Equal("Day Kettle", shown.GetProperty("name").GetString());
        // Compares the exact text: tea and NKT have survived the empty values, only the events
        // went from 2 to 3, and neither extra nor country has appeared.
        Assert.Equal("""{"customData":"tea","existingEventsData":"{\"1\":\"3\"}","tag":"NKT"}""", shown.GetProperty("attributes").ToString());
        Assert.Equal(GroupRefusalCode.NameTaken,
            PlayerClient.GetErrorCode(await ada.CallBackend($"POST groups/clan/{clan}", ("name", "the late kettle"))));   // a clan of data/services/clans.tsv
    }

    [Fact]
    public async Task A_clan_is_as_large_as_games_are_told()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        var max = PlayerClient.RequireSuccess(await ada.CallBackend("GET groups/clan/configs/limits"))
            .GetProperty("config").GetProperty("config_data")[0].GetProperty("max_member_count");
        // Asks for 1000 places and must get the maximum that the limits have announced, not the
        // number asked for.
        var clan = PlayerClient.RequireSuccess(await ada.CallBackend("POST groups/clan/user/{me}/new", ("name", "Night Kettle"), ("max_member_count", "1000"))).GetProperty("clan");
        Assert.Equal(max.GetInt64(), clan.GetProperty("max_member_count").GetInt64());
    }

    [Fact]
    public async Task Members_help_each_other_out_of_their_own()
    {
        // The id of an item in the inventory. The calls need it only to be the same throughout the
        // test.
        const string flares = "3f2a9d1c5b7e4f60a8c1d2e3f4a5b602";
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        using var thief = await PlayerClient.CreatePlayer(services.Url);
        var clan = await CreateClan(ada);
        PlayerClient.RequireSuccess(await bora.CallBackend($"POST groups/clan/{clan}/user/{{me}}/join"));
        PlayerClient.RequireSuccess(await bora.CallBackend($"POST inventory/user/{{me}}/{flares}/acquire", ("units", "4")));
        // Builds the list of wanted items as a game sends it. With three dollar signs, single
        // braces are JSON and only triple ones insert a value.
        string Items(int count) => $$$"""[{"processed":false,"auto_process":true,"item":{"item":"{{{flares}}}","quantity":{{{count}}}}}]""";
        var request = PlayerClient.RequireSuccess(await ada.CallBackend("POST gifts/{me}/request/new", ("expiry", "86400"), ("items", Items(3)), ("request_from", "clan")))
            .GetProperty("request_id").GetString()!;

        // A stranger to the clan is told that the request doesn't exist, and not that it is
        // forbidden.
        Assert.Equal(RefusalCode.NotFound, PlayerClient.GetErrorCode(await thief.CallBackend("POST gifts/{me}/request/reply", ("request_id", request), ("resp", "accept"))));
        PlayerClient.RequireSuccess(await bora.CallBackend(requestId: "once", "POST gifts/{me}/request/reply", ("request_id", request), ("resp", "accept"), ("items", Items(9))));
        // The same request id makes this a repeat of the call before, which must not give a second
        // time. Both offer 9, more than the 3 that were wanted and more than the 4 that Bora has.
        PlayerClient.RequireSuccess(await bora.CallBackend(requestId: "once", "POST gifts/{me}/request/reply", ("request_id", request), ("resp", "accept"), ("items", Items(9))));
        // Reads the first entry of the inventory, so the player must own something.
        async Task<int> Units(PlayerClient player) =>
            PlayerClient.RequireSuccess(await player.CallBackend("GET inventory/user/{me}/list")).GetProperty("items")[0].GetProperty("units").GetInt32();
        // Three units have moved, the number in the request: Ada has 3, and Bora keeps 4 - 3 = 1.
        Assert.Equal(3, await Units(ada));
        Assert.Equal(1, await Units(bora));
        Assert.EndsWith("GIFT_REQUESTED GIFT_RECEIVED", await GetFeed(ada, clan));
        var posted = $$$"""{"request":{"id":"{{{request}}}"}}""";
        // The giver's game may report the gift too. The call succeeds, but the feed below still
        // ends with a single GIFT_RECEIVED. Ada, who got the gift, may not post it.
        PlayerClient.RequireSuccess(await bora.CallBackend($"POST groups/clan/{clan}/activities", ("type", "GIFT_RECEIVED"), ("extra_data", posted)));
        Assert.Equal(GroupRefusalCode.NotAllowed,
            PlayerClient.GetErrorCode(await ada.CallBackend($"POST groups/clan/{clan}/activities", ("type", "GIFT_RECEIVED"), ("extra_data", posted))));
        Assert.EndsWith("GIFT_REQUESTED GIFT_RECEIVED", await GetFeed(ada, clan));
        Task<JsonElement> Wish() => ada.CallBackend("POST gifts/{me}/request/new", ("items", Items(1)), ("request_from", "clan"));
        // Nineteen wishes and the first request make twenty, and the one after them is refused.
        for (var i = 1; i < 20; i++)
            PlayerClient.RequireSuccess(await Wish());

        Assert.Equal(RefusalCode.Limit, PlayerClient.GetErrorCode(await Wish()));   // wishes fill the clan's feed, in which members must still find everything else
    }

    [Fact]
    public async Task Things_go_from_hand_to_hand_in_a_clan_only()
    {
        const string flares = "3f2a9d1c5b7e4f60a8c1d2e3f4a5b602";
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        var clan = await CreateClan(ada);
        PlayerClient.RequireSuccess(await ada.CallBackend($"POST inventory/user/{{me}}/{flares}/acquire", ("units", "3")));
        Task<JsonElement> Hand(int units) => ada.CallBackend($"POST inventory/user/{{me}}/{flares}/transfer", ("target_id", bora.Id), ("units", $"{units}"));
        // Gives an empty text for an empty inventory, so it also works for a player who has never
        // had anything.
        async Task<string> Units(PlayerClient player) => string.Join(' ', PlayerClient.RequireSuccess(await player.CallBackend("GET inventory/user/{me}/list")).GetProperty("items")
            .EnumerateArray().Select(item => item.GetProperty("units").GetInt32()));
        // Bora isn't in the clan yet. The refusal must leave both sides as they were: 3 units with
        // Ada, none with Bora.
        Assert.Equal(RefusalCode.NotAllowed, PlayerClient.GetErrorCode(await Hand(2)));
        Assert.Equal("3", await Units(ada));
        Assert.Equal("", await Units(bora));
        PlayerClient.RequireSuccess(await bora.CallBackend($"POST groups/clan/{clan}/user/{{me}}/join"));
        PlayerClient.RequireSuccess(await Hand(2));
        // Ada has 3 - 2 = 1 left and can't hand over two more. The transfer fails as a whole, so
        // the single unit stays with her.
        Assert.Equal(RefusalCode.NotEnough, PlayerClient.GetErrorCode(await Hand(2)));
        Assert.Equal("1", await Units(ada));
        Assert.Equal("2", await Units(bora));
    }

    [Fact]
    public async Task What_a_clan_owns_is_moved_by_members_with_the_right()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        var clan = await CreateClan(ada);
        // The same credit fails for two reasons in turn: first Bora is no member, then she is one
        // but lacks the right.
        Assert.Equal(GroupRefusalCode.NotMember, PlayerClient.GetErrorCode(await bora.CallBackend($"POST wallet/groups/clan/{clan}/credit", ("gold", "5"))));
        PlayerClient.RequireSuccess(await bora.CallBackend($"POST groups/clan/{clan}/user/{{me}}/join"));
        Assert.Equal(GroupRefusalCode.NotAllowed, PlayerClient.GetErrorCode(await bora.CallBackend($"POST wallet/groups/clan/{clan}/credit", ("gold", "5"))));
        // Ada's credit alone makes the 5.0, so Bora's two refused ones have added nothing.
        Assert.Equal("""{"currencies":{"gold":5.0}}""",
            PlayerClient.RequireSuccess(await ada.CallBackend($"POST wallet/groups/clan/{clan}/credit", ("gold", "5"))).GetProperty("updated_wallet").ToString());

        // The lock lasts for 60 seconds. After 19 of them Bora is refused and learns who holds it
        // and that 60 - 19 = 41 seconds remain.
        PlayerClient.RequireSuccess(await ada.CallBackend($"GET groups/clan/{clan}/user/{{me}}/lock", ("timeout", "60")));
        services.Clock.Move(TimeSpan.FromSeconds(19));
        var held = await bora.CallBackend($"GET groups/clan/{clan}/user/{{me}}/lock");
        var more = held.GetProperty("error").GetProperty("extra_data");
        Assert.Equal(GroupRefusalCode.Locked, PlayerClient.GetErrorCode(held));
        Assert.Equal(41, more.GetProperty("lock_time").GetProperty("remaining_time").GetInt32());
        Assert.Equal(ada.Id, more.GetProperty("cur_owner").GetProperty("username").GetString());
        // Now exactly 60 seconds have passed, and the lock is free at that very moment. Bora can
        // take it although Ada has never released it.
        services.Clock.Move(TimeSpan.FromSeconds(41));
        PlayerClient.RequireSuccess(await bora.CallBackend($"GET groups/clan/{clan}/user/{{me}}/lock"));
    }
}
