/*
 * Applies mailbox messages to the current user's active_sessions. The outer Process takes the
 * messages that name a session in "sessid", and the inner one chooses by type: a challenge creates
 * or refreshes a match, a closing message ends it, a user action moves the turn. Only a challenge
 * may create a match; the other two change nothing unless it is already there.
 */
namespace Brevix;

/// <summary>Updates the current user's matches from mailbox messages. Other listeners read the same messages.</summary>
static class SessionNotifications
{
    /// <summary>The members that every challenge has; the game has added any others.</summary>
    static readonly string[] known = ["sess_scores", "time_str", "sessid", "oppn", "timestamp", "states", "score"];

    public static void Process(List<BXNotificationMessage> messages, string? TAG)
    {
        foreach (var message in messages)
            try
            {
                if (BXManager.User is { } user && message.custom_attrs.GetValueOrDefault("sessid") is string { Length: > 0 } id)
                    Process(message, user, id);
            }
            catch (Exception error)   // must not keep other messages or listeners from working
            {
                Game.Current.Log.Error($"A message about a session is unreadable: {error}");
            }
    }

    static void Process(BXNotificationMessage message, BXUser user, string id)
    {
        var said = message.custom_attrs;
        var session = user.active_sessions.GetValueOrDefault(id);
        // Runs before the match is checked, so other listeners get the unpacked action even when
        // this user has no such match.
        if (message.type == BXMsgType.MSG_TYPE_USER_ACTION)
            Unpack(said);

        if (message.type == BXMsgType.MSG_TYPE_NEW_CHALLENGE)
            TakeChallenge(said, user, id, session);
        else if (session != null && message.type == BXMsgType.MSG_TYPE_SESSION_CLOSED)
            Close(said, user, session);
        else if (session != null && message.type == BXMsgType.MSG_TYPE_USER_ACTION && said.Has("next_turn"))
            session.GiveTurnTo(new(said.Get<JsonMap>("next_turn")));
    }

    static void Close(JsonMap said, BXUser user, BXSession session)
    {
        // Without "states" the user's own state becomes GameOver; with it, the states stay as they
        // are.
        if (!said.ContainsKey("states") && session.find_user_with_id(user) is { } own)
            session.users[own] = BXSession.GameOver;

        // A message without a time keeps the end time that the match already has.
        session.end_time_timestamp = (ulong)said.Find("time", (long)session.end_time_timestamp);
        session.end_time = said.Find("time_str", session.end_time);
    }

    /// <summary>Adds the action and the data sent along to the message, also for the other listeners.</summary>
    static void Unpack(JsonMap said)
    {
        if (said.Find<JsonMap>("action") is not { } action)
            return;

        said["action_str"] = action.GetOrNull<string>("action");
        if (action.Has("params"))
            said["action_custom_data"] = action.Get<JsonMap>("params").Get<JsonMap>("extra").GetOrNull<JsonMap>("custom");
    }

    /// <summary>
    /// In a known match, an opponent who isn't among its users makes the method return without
    /// changing anything.
    /// </summary>
    static void TakeChallenge(JsonMap said, BXUser user, string id, BXSession? session)
    {
        // These three are read first, so if one of them throws, no match has been added or changed
        // yet.
        var states = said.Get<JsonMap>("states");
        var totals = said.Get<JsonMap>("sess_scores");
        var opponent = said.Get<BXUser>("oppn");
        if (session is null)
        {
            session = new(id, user);
            session.Add(user, "");
            session.Add(opponent, "");
            user.active_sessions[id] = session;
        }
        else if (session.find_user_with_id(opponent) is { } own)
            opponent = own;
        else
            return;

        (session.users[user], session.users[opponent]) = (states.GetOrNull<string>("you"), states.GetOrNull<string>("oppn"));
        session.session_scores[user].score = totals.Get<long>("you");
        session.session_scores[opponent].score = totals.Get<long>("oppn");
        // The round's dictionaries are keyed by the match's own user objects, which is why
        // opponent was replaced by the one found there.
        var round = session.round_scores[opponent];
        round.score = (float)said.Get<double>("score");
        // Names are compared in lower case: "Score" counts as known and is skipped, "level" would
        // be kept. Extras from earlier challenges stay unless the same name comes again.
        foreach (var (name, value) in said.Texts)
            if (!known.Contains(name.ToLowerInvariant()))
                round.extra[name] = value;
    }
}
