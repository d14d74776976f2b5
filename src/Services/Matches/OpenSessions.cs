/*
 * Keeps matches that stay open between calls, as rows in the tables session, seat and attribute. A
 * session is created first and then given seats; apart from joining, a caller needs a seat in a
 * match to act on it. The seats' states tell whose turn it is, and their numbers give the order of
 * turns. Other players learn of changes through Mailbox. Closing a match or answering a challenge
 * only sets its end time, which hides it from the lookups here, and DeleteExpired removes the rows
 * later.
 */
namespace Services;

/// <summary>Matches that go on over days, in which players take turns.</summary>
static class OpenSessions
{
    /// <summary>
    /// The states of a seat, as the game reads them. SwitchTurn writes the same words directly in
    /// its SQL, so change both together.
    /// </summary>
    const string Play = "play";
    const string Waiting = "waiting";
    const string Over = "game_over";
    /// <summary>
    /// Applied twice: to the open matches a player owns, and separately to those of others in which
    /// they have a seat.
    /// </summary>
    const int MaxOpen = 50;
    const int MaxSeats = 8;
    /// <summary>
    /// Seconds that an ended match stays in the database, in the unit of call.Now: one day.
    /// </summary>
    const int RetentionTime = 86400;

    /// <summary>Bytes of a match's attributes. A player's profile holds those of all their open matches.</summary>
    const int MaxAttributeBytes = 16 * 1024;

    /// <summary>
    /// Ended is null while the match is open. The two flags are numbers, 0 or 1, as the table
    /// stores them.
    /// </summary>
    sealed record Session(string Id, string Owner, string League, long IsTurnBased, long SwitchesTurn, long Made, long? Ended);
    /// <summary>
    /// Number orders the seats and so the turns. State holds one of the constants above.
    /// </summary>
    sealed record Seat(string Session, string Player, string State, double Score, string Result, long Number);

    public static void Map(BackendEndpoints endpoints)
    {
        // The doubled braces leave a literal {session} in the route, which is read back as
        // call["session"].
        const string sessionPath = $"session/{{session}}/{BackendEndpoints.PlayerPath}";
        endpoints.Post($"session/{BackendEndpoints.PlayerPath}/new", Access.PlayerInPath, call =>
        {
            // The owner takes the first seat and has the first turn. Without that seat,
            // RequireSession would refuse the owner's later calls.
            var session = Create(call, call.Fields["league_id"] ?? "", call.Fields.GetFlag("turn_based"), call.Fields.GetFlag("auto_switch_turn"));
            SaveAttributes(call, session.Id);
            AddSeat(call, session, call.Player, Play);
            return new { session = Show(call.Db, session) };
        });
        endpoints.Post(sessionPath + "/update", Access.PlayerInPath, call =>
        {
            SaveAttributes(call, RequireSession(call).Id);
            return null;
        });
        endpoints.Post(sessionPath + "/join", Access.PlayerInPath, Join);
        endpoints.Post(sessionPath + "/leave", Access.PlayerInPath, call =>
        {
            var session = RequireSession(call);
            // Only the caller's seat goes; the match stays open for the others. The seat has to be
            // checked before it is deleted, since RequireSession needs it.
            call.Db.Execute("DELETE FROM seat WHERE session = @Id AND player = @Player", new { session.Id, call.Player });
            NotifyOthers(call, session, "session_left", new { sessid = session.Id, user = PublicUser.ShowFlat(call.Db, call.Player) });
            return null;
        });
        endpoints.Post(sessionPath + "/delete", Access.PlayerInPath, call =>
        {
            Close(call, RequireSession(call));
            return null;
        });
        endpoints.Post(sessionPath + "/action", Access.PlayerInPath, Act);
        endpoints.Post(sessionPath + "/switch_turn", Access.PlayerInPath, call =>
        {
            // Without 'next:id' the turn goes to the following seat. With it, the player must
            // exist and, as SwitchTurn checks, have a seat in this match.
            var next = call.Fields["next:id"] == null ? null : Friends.RequirePlayer(call, "next");
            return new { next = PublicUser.ShowBrief(call.Db, SwitchTurn(call, RequireSession(call), next)) };
        });
        endpoints.Post($"session/{BackendEndpoints.PlayerPath}/bulk_delete", Access.PlayerInPath, CloseSeveral);
        endpoints.Post($"session/challenge/{BackendEndpoints.PlayerPath}/new", Access.PlayerInPath, Challenge);
        endpoints.Post($"session/challenge/{{session}}/{BackendEndpoints.PlayerPath}/reply", Access.PlayerInPath, AnswerChallenge);
    }

    /// <summary>
    /// Adds the session row only. The caller has to add the seats, since GetSessions and
    /// RequireSession find a match through them.
    /// </summary>
    static Session Create(Call call, string league, bool isTurnBased, bool switchesTurn)
    {
        if (GetSessions(call.Db, call.Player).Count(session => session.Owner == call.Player) >= MaxOpen)
            throw Refusal.Limit($"A player can have at most {MaxOpen} matches of their own open.");

        var session = new Session($"{Guid.NewGuid():N}", call.Player, league, isTurnBased ? 1 : 0, switchesTurn ? 1 : 0, call.Now, null);
        call.Db.Execute("""
            INSERT INTO session (id, owner, league, is_turn_based, switches_turn, made) VALUES (@Id, @Owner, @League, @IsTurnBased, @SwitchesTurn, @Made)
            """, session);
        return session;
    }

    /// <summary>Deletes some matches that ended long ago, since nobody asks for them any more. Returns whether there may be more.</summary>
    public static bool DeleteExpired(Db db, long now)
    {
        const int AtOnce = 200;
        // The three deletions repeat this query and must pick the same matches, so its order is
        // fixed by the id, and the sessions it reads go last. Deleting them first would leave
        // their seats and attributes behind. An open match has no end time and never satisfies the
        // comparison.
        var endedSessions = $"(SELECT id FROM session WHERE ended < @before ORDER BY ended, id LIMIT {AtOnce})";
        var values = new { before = now - RetentionTime };
        db.Execute($"DELETE FROM seat WHERE session IN {endedSessions}", values);
        db.Execute($"DELETE FROM attribute WHERE owner IN {endedSessions}", values);
        // A full batch of 200 suggests that more are left; fewer means that none are.
        return db.Execute($"DELETE FROM session WHERE id IN {endedSessions}", values) == AtOnce;
    }

    static void SaveAttributes(Call call, string session)
    {
        // Attributes lie in a table keyed by owner, here the match's id. A name sent again
        // replaces its value, and names not sent stay as they are.
        foreach (var (name, value) in call.Fields.WithPrefix("attrib:"))
            call.Db.Execute("""
                INSERT INTO attribute (owner, name, value) VALUES (@session, @name, @value) ON CONFLICT (owner, name) DO UPDATE SET value = @value
                """, new { session, name, value });

        // The limit holds for old and new attributes together, so the sum is taken after the
        // writes have merged them.
        if (Reply.Size(Profiles.Attributes(call.Db, session)) > MaxAttributeBytes)
            throw Refusal.Limit($"'attrib:' fields must have at most {MaxAttributeBytes} bytes together.");
    }

    /// <summary>Gives a player a seat. Matches of others have a limit of their own, so that strangers can't keep a player from opening matches.</summary>
    static void AddSeat(Call call, Session session, string player, string state)
    {
        if (player != session.Owner && GetSessions(call.Db, player).Count(other => other.Owner != player) >= MaxOpen)
            throw Refusal.Limit($"A player can take part in at most {MaxOpen} matches of others.");

        if (GetSeats(call.Db, session.Id).Count >= MaxSeats)
            throw Refusal.Limit($"A match can have at most {MaxSeats} players.");

        // A new seat starts with score 0 and a tie. The count of seats taken so far becomes its
        // number: 0 for the first player, 1 for the second.
        call.Db.Execute("""
            INSERT INTO seat (session, player, state, score, result, number)
            SELECT @Id, @player, @state, 0, 'tie', count(*) FROM seat WHERE session = @Id
            """, new { session.Id, player, state });
    }

    /// <summary>
    /// An ended match counts as not found, although its row exists until DeleteExpired removes it.
    /// This keeps closed matches from being joined, changed or closed again through their address.
    /// </summary>
    static Session Find(Call call, string id) => call.Db.One<Session>(
        "SELECT id, owner, league, is_turn_based AS IsTurnBased, switches_turn AS SwitchesTurn, made, ended FROM session WHERE id = @id AND ended IS NULL",
        new { id }) ?? throw Refusal.NotFound("There is no such match.");

    /// <summary>The match in the address. Throws if the caller has no seat in it.</summary>
    static Session RequireSession(Call call)
    {
        var session = Find(call, call["session"]);
        return GetSeats(call.Db, session.Id).Any(seat => seat.Player == call.Player) ? session : throw Refusal.NotAllowed();
    }

    static List<Seat> GetSeats(Db db, string session) =>
        db.All<Seat>("SELECT session, player, state, score, result, number FROM seat WHERE session = @session ORDER BY number", new { session });

    static List<Session> GetSessions(Db db, string player) => db.All<Session>("""
        SELECT id, owner, league, is_turn_based AS IsTurnBased, switches_turn AS SwitchesTurn, made, ended
        FROM session JOIN seat ON session = id WHERE player = @player AND ended IS NULL ORDER BY made
        """, new { player });

    /// <summary>All open matches of a player.</summary>
    public static IEnumerable<object> Show(Db db, string player) => GetSessions(db, player).Select(session => Show(db, session));

    /// <summary>
    /// Used for open matches only, so the end times are null. The seats appear in three lists, in
    /// the same order, as users, session scores and round scores.
    /// </summary>
    static object Show(Db db, Session session)
    {
        var seats = GetSeats(db, session.Id);
        Dictionary<string, string> ShowName(Seat seat) => new() { ["username"] = Players.NameOf(db, seat.Player) };
        return new
        {
            sess_id = session.Id,
            has_rounds = true,
            is_turn_based = session.IsTurnBased != 0,
            league_id = session.League == "" ? null : session.League,
            start_time = Reply.Date(session.Made),
            start_time_timestamp = session.Made,
            end_time = Reply.Null,
            end_time_timestamp = Reply.Null,
            attribs = Profiles.Attributes(db, session.Id),
            users = seats.Select(seat => new { attribs = ShowName(seat), profile_scores = Scores.GetAll(db, seat.Player), state = seat.State }),
            session_scores = seats.Select(seat => new { user = ShowName(seat), xp = 0, rp = 0, hp = 0, score = seat.Score }),
            round_scores = seats.Select(seat => new { user = new { attribs = ShowName(seat), creator = seat.Player == session.Owner }, score = seat.Score, result = seat.Result }),
        };
    }

    /// <summary>
    /// Uses Mailbox.Send for each seat but the caller's, so the message limits between the caller
    /// and each of these players apply.
    /// </summary>
    static void NotifyOthers(Call call, Session session, string kind, object custom)
    {
        foreach (var seat in GetSeats(call.Db, session.Id).Where(seat => seat.Player != call.Player))
            Mailbox.Send(call, seat.Player, kind, custom);
    }

    static object Join(Call call)
    {
        // Find rather than RequireSession, since a player who joins has no seat yet. Joining again
        // adds no second seat and sends no message; it only shows the match.
        var session = Find(call, call["session"]);
        if (GetSeats(call.Db, session.Id).All(seat => seat.Player != call.Player))
        {
            AddSeat(call, session, call.Player, Waiting);
            NotifyOthers(call, session, "session_joined", new { sessid = session.Id, user = PublicUser.ShowFlat(call.Db, call.Player) });
        }

        return new { session = Show(call.Db, session) };
    }

    static void Close(Call call, Session session)
    {
        // The others are told in the event format, unlike the other messages here. The seats
        // remain after closing, and only the end time takes the match out of the lists.
        foreach (var seat in GetSeats(call.Db, session.Id).Where(seat => seat.Player != call.Player))
            Mailbox.SendInEventFormat(call, seat.Player, "session_closed",
                new { sessid = session.Id, time = call.Now, time_str = Reply.Date(call.Now), by_user = PublicUser.Attributes(call.Db, call.Player) });

        call.Db.Execute("UPDATE session SET ended = @Now WHERE id = @Id", new { call.Now, session.Id });
    }

    /// <summary>Passes the turn to the named player, or else to the next one in order.</summary>
    static string SwitchTurn(Call call, Session session, string? next)
    {
        var seats = GetSeats(call.Db, session.Id);
        // If no seat is playing, for example because that player left, FindIndex gives -1 and the
        // turn goes to the first seat. The remainder wraps round: with 3 seats, index 2 is
        // followed by (2 + 1) % 3 = 0. The list can't be empty, since callers have checked that
        // the caller is seated.
        var turn = seats.FindIndex(seat => seat.State == Play);
        var nextSeat = next == null ? seats[(turn + 1) % seats.Count] : seats.Find(seat => seat.Player == next) ?? throw Refusal.NoProfile();
        call.Db.Execute("UPDATE seat SET state = CASE WHEN player = @Player THEN 'play' ELSE 'waiting' END WHERE session = @Session AND state <> 'game_over'", nextSeat);
        return nextSeat.Player;
    }

    static object? Act(Call call)
    {
        var session = RequireSession(call);
        var fields = call.Fields;
        var custom = call.Fields.WithPrefix("custom:");
        // The score replaces the old one rather than adding to it. A missing score, or a result
        // other than the three words, arrives as null, and coalesce then keeps the stored value.
        call.Db.Execute("UPDATE seat SET score = coalesce(@score, score), result = coalesce(@result, result) WHERE session = @Id AND player = @Player", new
        {
            session.Id,
            call.Player,
            score = fields["score"] is { } score ? Fields.ParseAmount("score", score) : (double?)null,
            result = fields["result"] is "win" or "loss" or "tie" ? fields["result"] : null,
        });
        // The turn passes before the message is built, so that the others read who is next.
        // Without a switch, 'next_turn' is null in the message and the reply is empty.
        var next = fields.GetFlag("switch_turn") ? PublicUser.ShowBrief(call.Db, SwitchTurn(call, session, null)) : null;
        if (fields.GetFlag("send_notification"))
            NotifyOthers(call, session, "user_action",
                new { sessid = session.Id, action = new { action = fields.RequireText("action"), @params = new { extra = new { custom } } }, next_turn = next });

        return next == null ? null : new { next_turn = next };
    }

    static object? CloseSeveral(Call call)
    {
        var open = GetSessions(call.Db, call.Player);
        var failed = new List<object>();
        // An id that isn't among the caller's open matches is reported back, and the rest are
        // still closed. If nothing failed, or no list came, the reply is empty.
        foreach (var id in call.Fields.Json<string[]>("sessions") ?? [])
            if (open.Find(session => session.Id == id) is { } session)
                Close(call, session);
            else
                failed.Add(new { sess_id = id, error = new { code = -10006, message = "There is no such match.", code_str = "E_NOT_FOUND" } });

        return failed.Count > 0 ? new { failed_requests = failed } : null;
    }

    static object Challenge(Call call)
    {
        var opponent = Friends.RequirePlayer(call, "oppn");
        var score = Fields.ParseAmount("score", call.Fields.RequireText("score"));
        var custom = call.Fields.WithPrefix("custom:");
        if (opponent == call.Player)
            throw Refusal.BadRequest("'oppn:id' must be another player.");

        // The input is checked before the match is created. The challenger has already flown and
        // waits, so the opponent gets the turn. AddSeat starts at 0, which is why the score is
        // written separately.
        var session = Create(call, "", isTurnBased: true, switchesTurn: false);
        AddSeat(call, session, call.Player, Waiting);
        AddSeat(call, session, opponent, Play);
        call.Db.Execute("UPDATE seat SET score = @score WHERE session = @Id AND player = @Player", new { session.Id, call.Player, score });
        if (call.Fields.GetFlag("send_notification"))
            Mailbox.Send(call, opponent, "new_challenge", CreateMessage(call, session, custom, score, Play, Waiting, null));

        var none = new { score = 0.0 };
        return new
        {
            sess_id = session.Id,
            states = new { you = Waiting, oppn = Play },
            your_profile_scores = Scores.GetAll(call.Db, call.Player),
            sess_scores = new { you = none, oppn = none },
            custom,
        };
    }

    /// <summary>
    /// Builds a message as its receiver sees it: 'you' is the receiver's state and 'other' the
    /// sender's, and 'result' is the receiver's too, left out when null.
    /// </summary>
    static Dictionary<string, object> CreateMessage(Call call, Session session, Dictionary<string, string> custom, double score, string you, string other, string? result)
    {
        // The custom fields go in first, so that the entries set below replace any of the same
        // name; a custom 'from' or 'score' doesn't survive.
        var message = custom.ToDictionary(entry => entry.Key, entry => (object)entry.Value);
        message["from"] = PublicUser.ShowFlat(call.Db, call.Player);
        message["sessid"] = session.Id;
        message["timestamp"] = call.Now;
        message["time_str"] = Reply.Date(call.Now);
        message["states"] = new { you, oppn = other };
        message["sess_scores"] = new { you = 0.0, oppn = 0.0 };
        message["score"] = score;
        if (result != null)
            message["result"] = result;

        return message;
    }

    static object AnswerChallenge(Call call)
    {
        var session = RequireSession(call);
        var score = Fields.ParseAmount("score", call.Fields.RequireText("score"));
        var custom = call.Fields.WithPrefix("custom:");
        var challenger = GetSeats(call.Db, session.Id).First(seat => seat.Player != call.Player);
        // The owner is the one who made the challenge, so only the other side may answer it.
        if (session.Owner == call.Player)
            throw Refusal.NotAllowed();

        // The first word is the caller's result and the second the challenger's. An answer of 120
        // against 100 gives 'win' in the reply and sends 'loss' to the challenger.
        var (result, theirs) = score.CompareTo(challenger.Score) switch
        {
            > 0 => ("win", "loss"),
            < 0 => ("loss", "win"),
            _ => ("tie", "tie"),
        };
        if (call.Fields.GetFlag("send_notification"))
            Mailbox.Send(call, challenger.Player, "challenge_reply", CreateMessage(call, session, custom, score, Over, Over, theirs));

        // One answer ends the match, so Find no longer returns it and a second answer gets 'not
        // found'.
        call.Db.Execute("UPDATE session SET ended = @Now WHERE id = @Id", new { call.Now, session.Id });
        // The scores appear as numbers in 'score' but as texts in 'sess_scores'.
        return new
        {
            states = new { you = Over, oppn = Over },
            score = new { you = score, oppn = challenger.Score },
            result,
            your_profile_scores = Scores.GetAll(call.Db, call.Player),
            sess_scores = new { you = new { score = $"{score}" }, oppn = new { score = $"{challenger.Score}" } },
            custom,
        };
    }
}
