using System.Text;
using System.Text.Json;

namespace Services;

/// <summary>
/// Messages that wait until the player's game asks for them. The game never confirms what it got, so each reply repeats a message until
/// <see cref="RepeatPeriod"/> seconds have passed since it was first sent.
/// </summary>
static class Mailbox
{
    const int MaxWaiting = 500;
    const int MaxPostsPerMinute = 10;
    const int MaxPostLength = 2048;
    const int RepeatPeriod = 60;

    /// <summary>Messages from one sender to one player.</summary>
    const int MaxMessagesPerMinute = 20;

    /// <summary>Messages from all senders behind one address to one player, since guest accounts are free.</summary>
    const int MaxAddressMessagesPerMinute = 60;

    /// <summary>Bytes of one message. A game asks for many at once, and all have to arrive.</summary>
    const int MaxMessageBytes = 64 * 1024;

    /// <summary>Kinds of messages that players can't send, since the game trusts them as the services' own.</summary>
    static readonly HashSet<string> reservedKinds =
    [
        "new_completed_session", "new_completed_challenge", "event_joined", "friend_request", "session_closed", "session_joined", "session_left",
        "user_action", "new_challenge", "challenge_reply", "timer", "achievements_completed", "league_completed", "upcoming_league",
        "league_started", "gift_requested", "gift_received",
    ];

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.GetWithIdempotentSideEffects($"notifications/{BackendEndpoints.PlayerPath}", Access.PlayerInPath, Leagues.FindNews, Deliver);
        endpoints.Post($"notifications/{BackendEndpoints.PlayerPath}/post", Access.Player, Post);
        foreach (var action in new[] { "register", "unregister" })   // nothing is ever pushed to a device
            endpoints.PostReadOnly($"notifications/push/{BackendEndpoints.PlayerPath}/{action}", Access.PlayerInPath, _ => null);
    }

    /// <summary>Sends a message of this kind. <paramref name="custom"/> is what the game reads from it.</summary>
    public static void Send(Call call, string player, string kind, object custom, string topic = "") =>
        SendText(call, player, Reply.Json(new { msg = kind, custom }), topic);

    /// <summary>Sends a message in the other form, which the game expects for some kinds.</summary>
    public static void SendInEventFormat(Call call, string player, string type, object details) =>
        SendText(call, player, Reply.Json(new { @event = new { type, @event = details } }));

    public static void SendText(Call call, string player, string text, string topic = "")
    {
        if (PublicUser.IsBot(call.Db, player))
            return;

        if (player != call.Player)
            EnforceMessageLimits(call, player, Encoding.UTF8.GetByteCount(text));

        call.Db.Execute("INSERT INTO mail (player, body, topic, made) VALUES (@player, @text, @topic, @Now)", new { player, text, topic, call.Now });
        call.Db.Execute("""
            DELETE FROM mail WHERE player = @player
                AND id <= (SELECT id FROM mail WHERE player = @player ORDER BY id DESC LIMIT 1 OFFSET @MaxWaiting)
            """, new { player, MaxWaiting });
    }

    /// <summary>Limits the messages to a player, since a stranger could push out all that waits for them.</summary>
    public static void EnforceMessageLimits(Call call, string player, int size)
    {
        if (size > MaxMessageBytes)
            throw Refusal.Limit($"A message must have at most {MaxMessageBytes} bytes.");

        call.LimitRate($"mail {call.Player} {player}", MaxMessagesPerMinute);
        call.LimitRate($"mail {call.Address} {player}", MaxAddressMessagesPerMinute);
    }

    /// <summary>Deletes the player's messages on this topic, since they are no longer true.</summary>
    public static void DeleteTopic(Call call, string player, string topic) =>
        call.Db.Execute("DELETE FROM mail WHERE player = @player AND topic = @topic", new { player, topic });

    static object Deliver(Call call)
    {
        LoginCookies.Prolong(call);
        Timers.Fire(call);
        Leagues.Announce(call);
        call.Db.Execute("DELETE FROM mail WHERE player = @Player AND sent <= @before", new { call.Player, before = call.Now - RepeatPeriod });
        var mail = call.Db.All<(long Id, string Body)>(
            "SELECT id, body FROM mail WHERE player = @Player ORDER BY sent IS NOT NULL, id LIMIT @limit",
            new { call.Player, limit = call.Fields.GetNumber("limit", 50, 1, 100) });
        foreach (var (id, _) in mail)
            call.Db.Execute("UPDATE mail SET sent = @Now WHERE id = @id AND sent IS NULL", new { call.Now, id });

        return new { notifications = new { count = mail.Count, msgs = mail.Select(message => JsonElement.Parse(message.Body)) } };
    }

    static object? Post(Call call)
    {
        var kind = call.Fields.RequireText("msg");
        var custom = call.Fields.WithPrefix("custom:");
        var normalizedKind = kind.ToLowerInvariant();   // as the game compares it
        if (reservedKinds.Contains(normalizedKind) || normalizedKind.Split('_') is ["clan" or "faction" or "team", ..]
            || custom.Keys.Any(name => name.ToLowerInvariant() is "from" or "from_user"))
            throw Refusal.NotAllowed("Only the services send this 'msg', and the fields 'custom:from' and 'custom:from_user'.");

        if (kind.Length + custom.Sum(entry => entry.Key.Length + entry.Value.Length) > MaxPostLength)
            throw Refusal.Limit($"'msg' and all 'custom:' fields must have at most {MaxPostLength} characters together.");

        call.LimitRate("post " + call.Player, MaxPostsPerMinute);
        var body = custom.ToDictionary(entry => entry.Key, entry => (object)entry.Value);
        body["from"] = PublicUser.ShowFlat(call.Db, call.Player);
        if (!call.Fields.GetFlag("push_only"))
            Send(call, Players.Find(call.Db, call["idKind"], call["id"]) ?? throw Refusal.NoProfile(), kind, body);

        return null;
    }
}
