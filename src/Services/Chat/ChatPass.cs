namespace Services;

/// <summary>Lets players into the chat. The reply names a program, and the password with which the player logs in there.</summary>
static class ChatPass
{
    const int LoginTimeout = 60;
    const int ReconnectTimeout = 86400;

    public static void Map(BackendEndpoints endpoints) => endpoints.GetWithSideEffects($"chat/user/{BackendEndpoints.PlayerPath}/join", Access.PlayerInPath, call =>
    {
        var password = Secret.CreateKey();
        var name = Players.NameOf(call.Db, call.Player);
        call.Db.Execute("INSERT INTO chat_pass (digest, player, until) VALUES (@digest, @Player, @until)",
            new { digest = Secret.Digest(password), call.Player, until = call.Now + LoginTimeout });
        var clanId = Clans.MemberOfAny(call.Db, Clans.ClanKind, call.Player)?.Clan;
        var requestedChannels = call.Fields.GetAll("sess_id").Select(session => "#" + session.TrimStart('#'));
        return new
        {
            connect = new
            {
                server = call.Context.ServerInstances.ChatAddress(call, clanId ?? ""),
                auth = new { username = name, password, nick = "user-" + name },
                channels = new[] { ChatChannel.GetGlobalName(call.Context), clanId == null ? "" : "#" + clanId }.Concat(requestedChannels)
                    .Where(channel => ChatChannel.IsOpenTo(call.Db, call.Context, channel, call.Player)).Distinct(),
            },
        };
    });

    /// <summary>The player to whom the password and the nick belong, or null. The password then lasts longer, to come back after a lost connection.</summary>
    public static string? Authenticate(Db db, long now, string password, string nick)
    {
        var values = new { digest = Secret.Digest(password), now, until = now + ReconnectTimeout };
        if (db.One<string>("SELECT player FROM chat_pass WHERE digest = @digest AND until > @now", values) is not { } player
            || nick != "user-" + Players.NameOf(db, player))
            return null;

        db.Execute("UPDATE chat_pass SET until = @until WHERE digest = @digest", values);
        return player;
    }
}
