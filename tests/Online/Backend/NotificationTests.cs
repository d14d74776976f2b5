/*
 * Checks the mailbox: how it is fetched and polled, and how raw messages become typed
 * BXNotificationMessage objects. Most tests go through Receive, which wraps one message in an
 * answer, fetches it once and returns the parsed result. They then look at three things: the type,
 * the record in data, and the values in custom_attrs. The JSON constants are building blocks
 * spliced into the messages, so changing one touches several tests. The polling test instead
 * counts requests over game time.
 */
using Brevix.Achievements;
using static Brevix.BXMsgType;

namespace Kestrova.Tests;

public sealed class NotificationTests : IDisposable
{
    const string Id = "0123456789abcdef0123456789abcdef";
    /// <summary>
    /// In UTC this is 19:22:24, the time expected wherever the date is parsed.
    /// </summary>
    const string Date = "2026-12-26 20:22:24 +01:00";
    const string Bob = """{"mode":"username","id":"bob","name":"Bob","username":"bob","profile_scores":{"level":7}}""";
    const string Timer = """{"timer_id":"5","status":"Cancelled","at_time":9,"timer_type":"one_shot"}""";
    const string League = """{"league_id":"1","name":"","description":"","start_time_timestamp":9}""";
    /// <summary>
    /// A fragment without outer braces, meant to be placed inside a custom object. The keys you and
    /// oppn are seen from the receiver's side.
    /// </summary>
    const string Duel = $$"""
        "from":{{Bob}},"sessid":"9f","timestamp":90,"time_str":"{{Date}}","x":"1",
        "states":{"you":"play","oppn":"waiting"},"sess_scores":{"you":12.9,"oppn":3.0}
        """;

    readonly FakeBackend backend = new();

    public void Dispose() => backend.Dispose();

    /// <summary>
    /// Puts the message into a mailbox of one and fetches it with onetime. Assert.Single makes sure
    /// that even an odd message is delivered and not dropped.
    /// </summary>
    BXNotificationMessage Receive(string message)
    {
        backend.AnswerFields = $$""" "notifications":{"count":1,"msgs":[{{message}}]} """;
        backend.CallAndCollectEvents(user => BXManager.StartNotificationLoop(user, onetime: true));
        return Assert.Single(backend.GetReceived<List<BXNotificationMessage>>());
    }

    /// <summary>
    /// The first answer holds a 1 where a message should be, and the success event still comes. In
    /// the last call score gets the prefix custom:, while custom:level already has it and is sent
    /// as it is; the ordered dictionary fixes their order in the request.
    /// </summary>
    [Fact]
    public void Players_have_a_mailbox_and_devices() => backend.Check(
        new("GET notifications/guest/abc limit=100", "OnNotificationMsgsReceived", "OnNotificationReqFailed",
            user => BXManager.StartNotificationLoop(user, onetime: true, FakeBackend.Tag), """ "notifications":{"count":0,"msgs":[1]} """),
        new("POST notifications/push/guest/abc/register os=android&device_id=d", "OnDeviceRegistrationSucceeded",
            "OnDeviceRegistrationFailed", user => BXManager.RegisterDeviceForPushNotifications(user, "d", FakeBackend.Tag)),
        new("POST notifications/push/guest/abc/unregister os=android", "OnDeviceUnregistrationSucceeded",
            "OnDeviceUnregistrationFailed", user => BXManager.UnregisterDeviceFromPushNotifications(user, FakeBackend.Tag)),
        new("POST notifications/guest/abc/post msg=hi&push=0", "OnPostNotificationSuccess", "OnPostNotificationFailed",
            user => BXManager.PostNotification(user, "hi", TAG: FakeBackend.Tag)),
        new("POST notifications/fb/1/post msg=hi&badge=1&sound=s&push=2&push_only=1&custom%3ascore=10&custom%3alevel=3",
            "OnPostNotificationSuccess", "OnPostNotificationFailed", _ => BXManager.PostNotification("fb", "1", "hi",
                new OrderedDictionary<string, string> { ["score"] = "10", ["custom:level"] = "3" }, "1", "s", 2, push_only: true, FakeBackend.Tag)));

    /// <summary>Each start begins another loop, and all loops fetch the last user's mailbox. A stop ends all loops so far. In a paused game they stand still.</summary>
    [Fact]
    public void The_mailbox_is_looked_into_again_and_again()
    {
        var game = backend.Game;
        var times = new List<int>();
        backend.Manager.notification_poll_interval = 12;
        backend.CreateAnswer = _ =>
        {
            // The lock guards the list in case the answer is created on a thread other than the
            // one running the test.
            lock (times)
                times.Add((int)Math.Round(game.FrameCount / 30.0));

            return new("""{"status":"ok","notifications":{"count":0}}""");
        };
        backend.CallAndCollectEvents(user => BXManager.StartNotificationLoop(user));
        game.Run(3);
        BXManager.StopNotificationLoop();
        game.Run(3);
        BXManager.StartNotificationLoop(new("guest", "next"));
        game.Run(30);
        // The first loop fetches at 0 and is stopped at 3, so its fetch due at 12 never happens.
        // The second starts at 6 and repeats every 12 seconds: 18 and 30, with 42 lying beyond the
        // end at 36.
        Assert.Equal([0, 6, 18, 30], times);

        // At 36 a second loop joins the running one. In the next 14 seconds the new loop fetches
        // at 36 and 48 and the older one at 42, which makes 3, all for the user named last.
        BXManager.StartNotificationLoop(backend.User);
        game.Run(14);
        Assert.Equal(3, backend.Requests.Skip(4).Count(request => request.StartsWith("GET notifications/guest/abc ")));
        // With the scale at 0 the loops stop advancing, so the count stays at 4 + 3 = 7 although
        // fetches would soon be due.
        Time.Scale = 0;
        game.Run(30);
        Assert.Equal(7, times.Count);
    }

    /// <summary>Each notification with its type, the class of its record, and the names of its values.</summary>
    [Theory]
    [InlineData("{}", MSG_TYPE_NONE, null, ""), InlineData("""{"msg":5,"custom":{"x":1}}""", MSG_TYPE_NONE, null, "x")]
    [InlineData("""{"msg":"USER_action","custom":{"x":1,"from_user":null}}""", MSG_TYPE_USER_ACTION, null, "x oppn")]
    [InlineData("""{"msg":"session_joined","custom":{"sessid":"9f","user":{"mode":"fb","id":"1"}}}""",
        MSG_TYPE_USER_JOINED_SESSION, null, "sessid user")]
    [InlineData("""{"msg":"session_left","custom":{}}""", MSG_TYPE_USER_LEFT_SESSION, null, "")]
    [InlineData("""{"event":{"type":"session_closed","event":{"sessid":"9f","time":90,"time_str":"t","by_user":{"name":"Bob"}}}}""",
        MSG_TYPE_SESSION_CLOSED, typeof(BXSession), "sessid time time_str by_user")]
    [InlineData("""{"msg":"new_challenge"}""", MSG_TYPE_NEW_CHALLENGE, null, "")]
    [InlineData($$"""{"msg":"timer","event":{"event":{{Timer}} },"custom":{"x":1} }""",
        MSG_TYPE_TIMER_CANCELLED, null, "timer_id status timestamp timer_type")]
    [InlineData($$"""{"event":{"type":"timer","event":{{Timer}} },"custom":{"x":1} }""",
        MSG_TYPE_TIMER_CANCELLED, null, "timer_id status timestamp timer_type x")]
    [InlineData($$"""{"event":{"type":"upcoming_league","event":{"league":{{League}} } } }""",
        MSG_TYPE_LEAGUE_UPCOMING, typeof(BXLeague), "league")]
    [InlineData("""{"event":{"type":"League_started","event":{"x":1}}}""", MSG_TYPE_NONE, null, "x")]
    [InlineData("""{"msg":"event_joined","custom":{"event_id":"101"}}""", MSG_TYPE_EVENT_JOINED, null, "event_id")]
    [InlineData("""{"msg":"friend_request","custom":{"x":1}}""", MSG_TYPE_FRIEND_REQUEST, null, "x")]
    [InlineData($$"""{"msg":"clan_membership_accepted","custom":{"clan":{"id":"{{Id}}"} } }""",
        MSG_TYPE_GROUP_MEMB_REQ_ACCEPTED, typeof(BXClan), "")]
    [InlineData($$"""{"msg":"faction_dissolved","custom":{"faction":{"id":"{{Id}}"} } }""",
        MSG_TYPE_GROUP_DISSOLVED, typeof(BXFaction), "")]
    [InlineData("""{"msg":"team_membership_rejected","custom":{"x":1}}""", MSG_TYPE_GROUP_MEMB_REQ_REJECTED, null, "")]
    [InlineData("""{"msg":"clan_member_left","custom":{"clan_id":"1"}}""", MSG_TYPE_GROUP_MEMBER_LEFT, null, "clan_id")]
    public void A_message_has_a_type_and_what_belongs_to_it(string message, BXMsgType type, Type? record, string expectedKeys)
    {
        var received = Receive(message);
        // The type comes from msg, or from the event's type when msg is missing. Case does not
        // matter, as USER_action shows, and a msg that is not text gives no type. Clan and faction
        // messages share the group types, and a timer's status picks its exact type.
        Assert.Equal(type, received.type);
        Assert.Equal(backend.User, received.receiver);
        // A record needs its data: new_challenge without custom keeps its type but has null here.
        // For groups, the class tells a clan from a faction.
        Assert.Equal(record, received.data?.GetType());
        // The keys are compared in order. A sender appears as oppn even when null, at_time appears
        // as timestamp, and a clan or faction that became the record is not repeated. A timer
        // named by msg leaves out custom's x, while one named by its event keeps it.
        Assert.Equal(expectedKeys, string.Join(' ', received.custom_attrs.Keys));
        Assert.Empty(backend.Game.Errors);
    }

    /// <summary>
    /// The same duel data is read twice, first as a challenge and then as a reply, because the two
    /// treat initiator, result and timestamp differently.
    /// </summary>
    [Fact]
    public void A_challenge_brings_a_match_with_both_sides()
    {
        var message = Receive($$"""{"msg":"new_challenge","custom":{"score":12.5,{{Duel}} } }""");
        var match = Assert.IsType<BXSession>(message.data);
        var bob = message.custom_attrs.Get<BXUser>("oppn");
        Assert.Equal("9f", match.sess_id);
        Assert.Equal(Date, match.start_time);
        Assert.Equal(90ul, match.start_time_timestamp);
        Assert.Equal(bob, match.current_initiator);
        // The key you stands for the receiver of the message and oppn for its sender.
        Assert.Equal("play", match.users[backend.User]);
        Assert.Equal("waiting", match.users[bob]);
        // The match keeps the fraction, while the copy in custom_attrs below is cut to the whole
        // number 12.
        Assert.Equal(12.9f, match.session_scores[backend.User].score);
        // The score in a challenge is the challenger's, so it is filed under Bob.
        Assert.Equal(12.5f, match.round_scores[bob].score);
        Assert.Equal(12L, message.custom_attrs.Get<JsonMap>("sess_scores")["you"]);
        Assert.Equal(90L, message.custom_attrs["timestamp"]);
        Assert.Equal("Bob", bob.attribs["name"]);
        Assert.Equal(7, bob.profile_scores.scores["level"]);
        // Both sides are sorted because the order is not at issue here. The sender has moved from
        // from to oppn, and time_str is not among the values.
        Assert.Equal("score oppn sessid timestamp x states sess_scores".Split(' ').Order(), message.custom_attrs.Keys.Order());

        message = Receive($$"""{"msg":"challenge_reply","custom":{"result":"Win",{{Duel}} } }""");
        match = Assert.IsType<BXSession>(message.data);
        bob = message.custom_attrs.Get<BXUser>("oppn");
        // The result is told from the receiver's side, so Win for the player means a loss for Bob.
        Assert.Equal(SessionResult.WIN, match.round_scores[backend.User].result);
        Assert.Equal(SessionResult.LOSS, match.round_scores[bob].result);
        Assert.Equal(backend.User, match.current_initiator);
        // A reply multiplies the timestamp by 1000, whereas the challenge above left it at 90.
        Assert.Equal(90_000L, message.custom_attrs["timestamp"]);
        // A reply does not set the match's start, so it stays 0.
        Assert.Equal(0ul, match.start_time_timestamp);
    }

    /// <summary>
    /// The history record belongs to the receiver: you in score becomes my_score, oppn becomes
    /// oppn_score, and the sender is the creator.
    /// </summary>
    [Fact]
    public void A_finished_match_is_told_from_the_players_side()
    {
        var message = Receive($$"""
            {"msg":"new_completed_session","custom":{"result":"loss","league_id":"101","score":{"you":1.5,"oppn":2.0},{{Duel}} } }
            """);
        var match = Assert.IsType<BXHistoryRecord>(message.data);
        Assert.Equal("loss", match.result);
        Assert.Equal("101", match.league_id);
        Assert.Equal("9f", match.sess_id);
        Assert.Equal(1.5, match.my_score);
        Assert.Equal(2, match.oppn_score);
        // The date text gives the end of the match, converted to UTC, while the timestamp from the
        // same message is kept as its start.
        Assert.Equal(new DateTime(2026, 12, 26, 19, 22, 24), match.end_time);
        Assert.Equal(90ul, match.start_time_timestamp);
        // Extra values such as x are filed as the opponent's custom data.
        Assert.Equal("1", match.oppn_custom_data!["x"]);
        Assert.Equal(backend.User, match.owner);
        Assert.Equal("bob", match.creator!.id);
    }

    [Fact]
    public void Friends_gifts_groups_and_goals_come_as_records()
    {
        // The sender comes with three possible names. The empty username does not count, and
        // deviceid is taken ahead of fbid, so the sender is the guest d.
        var friend = Assert.IsType<BXFriendRequest>(
            Receive("""{"msg":"friend_request","custom":{"req_id":"41","from":{"fbid":"1","deviceid":"d","username":""}}}""").data);
        Assert.Equal("41", friend.req_id);
        Assert.Equal("guest", friend.sender!.mode);
        Assert.Equal("d", friend.sender.id);

        // Identical data is sent as a request and as a gift, so the differences below come from
        // the event type alone.
        const string Gift = """{"req_id":"77","from":{"mode":"fb","id":"1"},"extra":[{"quantity":5}],"expiry_time":{"timestamp":90}}""";
        var giftRequest = Assert.IsType<BXGiftRequest>(Receive($$"""{"event":{"type":"gift_requested","event":{{Gift}} } }""").data);
        var given = Assert.IsType<BXGiftRequest>(Receive($$"""{"event":{"type":"Gift_received","event":{{Gift}} } }""").data);
        Assert.Equal(90, giftRequest.expiry_timestamp);
        Assert.Equal(BXGiftRequestDirection.GIFT_REQUEST, giftRequest.dir);
        Assert.Equal("1", giftRequest.sender!.id);
        // The expiry time applies to requests; a received gift ignores the one in its data and
        // keeps -1.
        Assert.Equal(-1, given.expiry_timestamp);
        Assert.Equal(BXGiftRequestDirection.GIFT_REPLY, given.dir);
        // The items are read from the field called extra.
        Assert.Equal(5L, Assert.Single(given.items).attribs["quantity"]);

        // The invite and its clan lie side by side in custom, and the parser joins them by setting
        // the clan as the invite's group. The missing expiry gives null.
        var invite = Assert.IsType<BXGroupInvite>(Receive($$"""
            {"msg":"clan_invite","custom":{"invite":{"id":"{{Id}}","sent_time":"{{Date}}"},"clan":{"id":"{{Id}}","name":"Falcons"} } }
            """).data);
        Assert.Equal(new DateTime(2026, 12, 26, 19, 22, 24), invite.sent_time);
        Assert.Null(invite.expiry_time);
        Assert.Equal("Falcons", invite.group!.name);

        // The goals arrive as a flat list and are grouped by achievement_id, hence the lookup
        // under a.
        var goals = Receive("""
            {"msg":"achievements_completed","event":{"event":{"goals":[{"achievement_id":"a","description":"Win","reward":{},
            "requirements":{"operator":"","field":"","value":""}}]}}}
            """).custom_attrs.Get<Dictionary<string, List<Goal>>>("goals");
        Assert.Equal("Win", Assert.Single(goals["a"]).description);
    }

    [Fact]
    public void One_bad_message_spoils_no_other()
    {
        var log = new List<string>();
        // The handler must be attached before the fetch, because the log line is written while the
        // messages are read.
        backend.Game.Log.Written += (_, text) => log.Add(text);
        // Both from and from_user are stored as oppn, so the second one collides with the first.
        // The y after it shows where the reading stops.
        const string TwoSenders = """{"msg":"test_msg","custom":{"x":1,"from":null,"from_user":null,"y":1}}""";
        backend.AnswerFields = $$""" "notifications":{"count":3,"msgs":[{{TwoSenders}},{"msg":"new_challenge","custom":{"from":{} } },{}]} """;
        backend.CallAndCollectEvents(user => BXManager.StartNotificationLoop(user, onetime: true));
        var messages = backend.GetReceived<List<BXNotificationMessage>>();
        // The spoiled message and the one with an empty sender both keep their types, and the
        // messages after them are still read.
        Assert.Equal([MSG_TYPE_TEST, MSG_TYPE_NEW_CHALLENGE, MSG_TYPE_NONE], messages.Select(message => message.type));
        Assert.Equal(["x", "oppn"], messages[0].custom_attrs.Keys);   // the reading ends at the second sender
        // The raw text of the spoiled message is logged, so what was lost from it can still be
        // found.
        Assert.Contains("NOTIFICATION DATA: " + TwoSenders, log);
    }
}
