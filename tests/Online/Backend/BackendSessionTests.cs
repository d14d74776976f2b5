/*
 * Checks matches between two players: the requests that open, play and close them, and how answers
 * and mailbox messages change the local copies. The constructor prepares match s1, in which the
 * backend's user is to play and bob waits, and the tests change that shared state through calls or
 * messages. Players in answers are matched to the known ones by an id such as the username.
 * Results, scores and states arrive from the user's side, as "you" and "oppn".
 */
namespace Kestrova.Tests;

public sealed class BackendSessionTests : IDisposable
{
    const string ChallengeJson = """
        "sess_id":"9f","states":{"you":"waiting","oppn":"play"},"your_profile_scores":{"level":8},
        "sess_scores":{"you":{"xp":3,"score":2.5},"oppn":{"score":0.0}},"custom":{"map":"m1"}
        """;
    const string NullTimes = """
        "start_time":null,"start_time_timestamp":null,"end_time":null,"end_time_timestamp":null
        """;
    /// <summary>
    /// A match that is over for both, told from the loser's side. The opponent's score is null,
    /// while the result is given only once for both.
    /// </summary>
    const string Completed = """
        "sess_id":"9f","states":{"you":"game_over","oppn":"game_over"},"league_id":"101","result":"loss",
        "score":{"you":1250.0,"oppn":null},"sess_scores":{"you":1500.0,"oppn":0.0},"your_profile_scores":{"level":"7"},
        "custom":{"from_state":"2"},"sess_attribs":{"temp_sess":"1"},"start_time":"2026-12-26 20:22:24 +00:00",
        "start_time_timestamp":1798316544
        """;

    readonly FakeBackend backend = new();
    readonly BXUser bob = new("username", "bob");
    readonly BXSession session;
    /// <summary>
    /// One key has the custom prefix already and one hasn't, which shows where a call adds it.
    /// </summary>
    readonly Dictionary<string, string> extra = new() { ["x"] = "1", ["custom:y"] = "2" };

    public BackendSessionTests()
    {
        // Gives the user the name by which the answers refer to him. Without it "alice" would not
        // be found as the same player.
        backend.User.SetAttribute("username", "alice");
        session = new("s1", backend.User);
        session.Add(backend.User, BXSession.Play);
        session.Add(bob, BXSession.Waiting);
        backend.User.active_sessions["s1"] = session;
    }

    public void Dispose() => backend.Dispose();

    /// <summary>
    /// Attributes get their own prefix before the keys as they stand, so custom:y becomes
    /// attrib:custom:y. An action's extras get the custom prefix only where it is missing: x
    /// becomes custom:x, and custom:y stays. An action also switches the turn unless told
    /// otherwise.
    /// </summary>
    [Fact]
    public void Matches_can_be_opened_played_and_closed() => backend.Check(
        new("POST session/guest/abc/new turn_based=1&has_rounds=1&auto_switch_turn=1&attrib%3alevel=7",
            "OnNewSessionCreated", "OnNewSessionFailed",
            user => BXSession.Create(user, new Dictionary<string, string> { ["level"] = "7" }, TAG: FakeBackend.Tag),
            $$""" "session":{"sess_id":"n",{{NullTimes}},"attribs":null,"users":null} """),
        new("POST session/s1/guest/abc/update attrib%3ax=1&attrib%3acustom%3ay=2", "OnSessionAttribsUpdated",
            "OnSessionAttribsUpdateFailed", user => session.UpdateAttribs(user, extra, TAG: FakeBackend.Tag)),
        new("POST session/s1/guest/abc/join", "OnSessionJoined", "OnSessionJoinFailed",
            user => session.JoinSession(user, FakeBackend.Tag)),
        new("POST session/s1/guest/abc/action action=move&score=1.5&switch_turn=1&send_notification=0&custom%3ax=1&custom%3ay=2",
            "OnUserActionSubmitted", "OnUserActionFailed",
            user => session.PostAction(user, "move", extra, 1.5, send_notification: false, TAG: FakeBackend.Tag)),
        new("POST session/s1/guest/abc/switch_turn next%3amode=username&next%3aid=bob", "OnSwitchTurnSuccess",
            "OnSwitchTurnFailed", user => session.SwitchTurn(user, bob, FakeBackend.Tag), """ "next":{} """),
        new("POST session/s1/guest/abc/leave", "OnSessionLeft", "OnSessionLeaveFailed",
            user => session.LeaveSession(user, FakeBackend.Tag)),
        new("POST session/s1/guest/abc/delete", "OnSessionClosed", "OnSessionCloseFailed",
            user => session.Close(user, FakeBackend.Tag)),
        new("POST session/guest/abc/bulk_delete sessions=%5b%22a%22%2c%22b%22%5d", "OnBulkSessionsClosed",
            "OnBulkSessionsCloseFailed", user => BXSession.BulkClose(user, ["a", "b"], FakeBackend.Tag)));

    /// <summary>
    /// The same extras are sent as custom fields with a reply. A reply without notification leaves
    /// that field out, whereas an action sends a 0 for it.
    /// </summary>
    [Fact]
    public void Opponents_dare_each_other_and_results_are_told() => backend.Check(
        new("POST session/challenge/guest/abc/new oppn%3amode=username&oppn%3aid=bob&score=2.5&send_notification=1",
            "OnNewChallengeSent", "OnNewChallengeFailed",
            user => BXSession.NewChallenge(user, bob, 2.5f, TAG: FakeBackend.Tag), ChallengeJson),
        new("POST session/challenge/s1/guest/abc/reply oppn%3amode=username&oppn%3aid=bob&score=2.5&custom%3ax=1&custom%3ay=2",
            "OnChallengeReplied", "OnChallengeReplyFailed", _ => session.ReplyChallenge(bob, 2.5f, extra, generate_notification: false, FakeBackend.Tag),
            """ "states":{},"score":{"you":12.5},"sess_scores":{"you":{"xp":"12","hp":"many"},"oppn":{}},"custom":{} """),
        new("POST session/guest/abc/new_completed oppn%3amode=username&oppn%3aid=bob&my_score=1250&result=loss&oppn_score=null"
            + "&send_notification=1&temp_sess=1&league_id=101", "OnNewCompletedSessionSent", "OnNewCompletedSessionFailed",
            user => BXSession.NewCompletedSession(user, bob, 1250, 0, SessionResult.LOSS, "101", is_reply: true, temp_sess: true, TAG: FakeBackend.Tag),
            Completed));

    [Fact]
    public void A_finished_match_comes_back_with_both_sides()
    {
        backend.AnswerFields = Completed;
        // The call claims a win with 1 to 2, but the answer tells of a loss, and the answer
        // counts.
        Assert.Equal("OnNewCompletedSessionSent(BXSession, abc, LOSS, no, none)",
            backend.CallAndCollectEvents(user => BXSession.NewCompletedSession(user, bob, 1, 2, SessionResult.WIN, "")));
        var match = backend.GetReceived<BXSession>();
        var me = backend.User;
        // The match keeps two scores for a player: the round's comes from "score", the whole
        // match's from "sess_scores".
        Assert.Equal(1250, match.getRoundScoreForUser(me)!.score);
        Assert.Equal(1500, match.getSessScoreForUser(me)!.score);
        // The answer names only the user's result. The opponent's is its opposite, so a loss makes
        // bob the winner.
        Assert.Equal(SessionResult.WIN, match.getRoundScoreForUser(bob)!.result);
        Assert.Equal("game_over", match.getStateForUser(bob));
        Assert.Equal("2", match.round_scores[me].extra["from_state"]);
        Assert.Equal("1", match.sess_attribs["temp_sess"]);
        Assert.Equal(7, me.profile_scores.scores["level"]);
        // A match that is over isn't put among the active ones.
        Assert.DoesNotContain("9f", me.active_sessions.Keys);

        // The same answer with the score as a whole number can't be read: this field needs a
        // decimal part, and the call fails with -20 instead of taking a wrong score.
        backend.AnswerFields = Completed.Replace("1250.0", "1250");
        Assert.StartsWith("OnNewCompletedSessionFailed(-20",
            backend.CallAndCollectEvents(user => BXSession.NewCompletedSession(user, bob, 1, 2, SessionResult.WIN)));
    }

    [Fact]
    public void Closing_many_tells_which_stay_open()
    {
        backend.User.active_sessions["s2"] = new("s2");
        backend.AnswerFields = """
            "failed_requests":[{"sess_id":"s2","error":{"code":-10006,"message":"","code_str":"E_NOT_FOUND"}}]
            """;
        // The first match is named twice but must be reported as closed once. The second is
        // refused, so it comes back with its error and stays among the active matches.
        backend.CallAndCollectEvents(user => BXSession.BulkClose(user, ["s1", "s2", "s1"]));
        Assert.Equal(["s1"], backend.GetReceived<List<string>>());
        Assert.Equal(-10006, backend.GetReceived<Dictionary<string, BXException>>()["s2"].err_code);
        Assert.Equal(["s2"], backend.User.active_sessions.Keys);
    }

    [Fact]
    public void A_profile_brings_the_players_matches()
    {
        backend.AnswerFields = $$"""
            "profile_scores":{},"active_sessions":[{"sess_id":"s1",{{NullTimes}},"attribs":{"map":"m1"},
            "users":[{"attribs":{"username":"bob"},"profile_scores":{},"state":null},
                {"attribs":{"username":"alice"},"profile_scores":{},"state":"play"}],
            "session_scores":[{"user":{"username":"alice"},"xp":3,"hp":7.5,"score":12}],
            "round_scores":[{"user":{"attribs":{"username":"bob"},"creator":true},"score":2.5,"result":"Win"}]}]
            """;
        backend.CallAndCollectEvents(user => user.RefreshProfile());
        var match = backend.User.active_sessions["s1"];
        var me = backend.User;
        Assert.Equal("play", match.users[me]);
        // A state of null is told as "unknown", so that callers get a text for a player who takes
        // part.
        Assert.Equal("unknown", match.getStateForUser(bob));
        Assert.Equal(3, match.session_scores[me].xp);
        // Number types count in session scores: xp takes the whole 3, but hp doesn't take 7.5, nor
        // score the whole 12. Values of the other type leave 0 and don't spoil the rest of the
        // match.
        Assert.Equal(0, match.session_scores[me].hp);
        Assert.Equal(0, match.session_scores[me].score);
        var round = match.getRoundScoreForUser(bob)!;
        Assert.Equal(2.5f, round.score);
        // Results are read whatever their case. The creator mark on the round's user makes bob the
        // one who began it.
        Assert.Equal(SessionResult.WIN, round.result);
        Assert.Equal("bob", match.current_initiator!.attribs["username"]);
    }

    /// <summary>
    /// The answer says whose turn is next. Bob is set to play and the user, who was playing, to
    /// waiting.
    /// </summary>
    [Fact]
    public void The_turn_goes_round()
    {
        backend.AnswerFields = """ "next_turn":{"attribs":{"username":"bob"}} """;
        Assert.Equal("OnUserActionSubmitted(move, bob, none, none)", backend.CallAndCollectEvents(user => session.PostAction(user, "move")));
        Assert.Equal(BXSession.Waiting, session.users[backend.User]);
        Assert.Equal(BXSession.Play, session.users[bob]);
    }

    [Fact]
    public void The_mailbox_keeps_matches_up_to_date()
    {
        // The messages don't say whom they are for, so the current user decides whose matches
        // change.
        BXManager.User = backend.User;
        // Raises the event as if the mailbox had been read, with an empty message before the real
        // one, which the handler must get past. The message is returned because the handler adds
        // to its attributes, such as the action's name. The content is copied entry by entry, so a
        // map can be used again for another message.
        BXNotificationMessage Receive(BXMsgType type, JsonMap content)
        {
            var message = new BXNotificationMessage { type = type, raw_msg = new() { ["type"] = $"{type}" } };
            foreach (var (name, value) in content)
                message.custom_attrs[name] = value;

            Brevix.Events.Notifications.OnNotificationMsgsReceived.Raise([new(), message], null);
            return message;
        }

        var action = new JsonMap { ["sessid"] = "s1", ["action"] = new JsonMap { ["action"] = "move" } };
        action["next_turn"] = new JsonMap { ["attribs"] = new JsonMap { ["username"] = "bob" } };
        Assert.Equal("move", Receive(BXMsgType.MSG_TYPE_USER_ACTION, action).custom_attrs["action_str"]);
        Assert.Equal(BXSession.Play, session.users[bob]);

        Receive(BXMsgType.MSG_TYPE_SESSION_CLOSED, new() { ["sessid"] = "s1", ["time"] = 90L, ["time_str"] = "now" });
        Assert.Equal(BXSession.GameOver, session.getStateForUser(backend.User));
        Assert.Equal(90ul, session.end_time_timestamp);
        Assert.Equal("now", session.end_time);

        // This repeated action names the user as next. A closed match must not be opened by it, so
        // the state stays at game over.
        action["next_turn"] = new JsonMap { ["attribs"] = new JsonMap { ["guest"] = "abc" } };
        Receive(BXMsgType.MSG_TYPE_USER_ACTION, action);   // the service repeats its messages
        Assert.Equal(BXSession.GameOver, session.getStateForUser(backend.User));

        // The opponent who dares the user has already played, so the score belongs to bob's round.
        // The map is no field known to the match and ends up as the only extra of that round.
        Receive(BXMsgType.MSG_TYPE_NEW_CHALLENGE, new()
        {
            ["sessid"] = "new", ["oppn"] = bob, ["score"] = 12.5, ["map"] = "m1",
            ["states"] = new JsonMap { ["you"] = "play", ["oppn"] = "waiting" },
            ["sess_scores"] = new JsonMap { ["you"] = 1L, ["oppn"] = 2L },
        });
        var round = backend.User.active_sessions["new"].getRoundScoreForUser(bob)!;
        Assert.Equal(12.5f, round.score);
        Assert.Equal("m1", Assert.Single(round.extra).Value);
        Assert.Equal("play", backend.User.active_sessions["new"].getStateForUser(backend.User));
        // Covers all messages above, also the empty ones that went before them: none may have led
        // to an error.
        Assert.Empty(backend.Game.Errors);
    }
}
