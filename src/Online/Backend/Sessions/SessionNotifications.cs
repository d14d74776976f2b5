namespace Brevix;

/// <summary>Updates the current user's matches from mailbox messages. Other listeners read the same messages.</summary>
sealed class SessionNotifications
{
    /// <summary>The members that every challenge has; the game has added any others.</summary>
    static readonly string[] knownKeys = ["sess_scores", "time_str", "sessid", "oppn", "timestamp", "states", "score"];

    readonly ArrivedMessages arrivedMessages = new();

    public void Process(List<BXNotificationMessage> messages, string? TAG)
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

    void Process(BXNotificationMessage message, BXUser user, string id)
    {
        var attributes = message.custom_attrs;
        if (message.type == BXMsgType.MSG_TYPE_USER_ACTION)
            Unpack(attributes);

        if (!arrivedMessages.TryAdd(message))
            return;   // repeated: the session may have gone on or ended since it first arrived

        var session = user.active_sessions.GetValueOrDefault(id);
        if (message.type == BXMsgType.MSG_TYPE_NEW_CHALLENGE)
            ApplyChallenge(attributes, user, id, session);
        else if (session != null && message.type == BXMsgType.MSG_TYPE_SESSION_CLOSED)
            Close(attributes, user, session);
        else if (session != null && message.type == BXMsgType.MSG_TYPE_USER_ACTION && attributes.HasValue("next_turn"))
            session.GiveTurnTo(new(attributes.Get<JsonMap>("next_turn")));
    }

    static void Close(JsonMap attributes, BXUser user, BXSession session)
    {
        if (!attributes.ContainsKey("states") && session.find_user_with_id(user) is { } ownUser)
            session.users[ownUser] = BXSession.GameOver;

        session.end_time_timestamp = (ulong)attributes.Find("time", (long)session.end_time_timestamp);
        session.end_time = attributes.Find("time_str", session.end_time);
    }

    /// <summary>Adds the action and the data sent along to the message, also for the other listeners.</summary>
    static void Unpack(JsonMap attributes)
    {
        if (attributes.Find<JsonMap>("action") is not { } action)
            return;

        attributes["action_str"] = action.GetNullable<string>("action");
        if (action.HasValue("params"))
            attributes["action_custom_data"] = action.Get<JsonMap>("params").Get<JsonMap>("extra").GetNullable<JsonMap>("custom");
    }

    static void ApplyChallenge(JsonMap attributes, BXUser user, string id, BXSession? session)
    {
        var states = attributes.Get<JsonMap>("states");
        var totals = attributes.Get<JsonMap>("sess_scores");
        var opponent = attributes.Get<BXUser>("oppn");
        if (session is null)
        {
            session = new(id, user);
            session.Add(user, "");
            session.Add(opponent, "");
            user.active_sessions[id] = session;
        }
        else if (session.find_user_with_id(opponent) is { } knownOpponent)
            opponent = knownOpponent;
        else
            return;

        var ownState = states.GetNullable<string>("you");
        var opponentState = states.GetNullable<string>("oppn");
        session.users[user] = ownState;
        session.users[opponent] = opponentState;
        session.session_scores[user].score = totals.Get<long>("you");
        session.session_scores[opponent].score = totals.Get<long>("oppn");
        var round = session.round_scores[opponent];
        round.score = (float)attributes.Get<double>("score");
        foreach (var (name, value) in attributes.MembersAsText)
            if (!knownKeys.Contains(name.ToLowerInvariant()))
                round.extra[name] = value;
    }
}
