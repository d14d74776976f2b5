namespace Services;

/// <summary>Lets players into the chat. The reply names a program, and the password with which the player logs in there.</summary>
static class ChatPass
{
    const int LoginTimeout = 60;
    const int ReconnectTimeout = 86400;

    /// <summary>Seconds between two extensions of a password: a change costs all others more than a read.</summary>
    const int ExtensionInterval = 3600;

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

    /// <summary>The player to whom the password and the nick belong, or null. Also tells whether the password should be extended.</summary>
    public static (string? Player, bool IsDueForExtension) Authenticate(Db db, long now, string password, string nick)
    {
        var (player, until) = db.One<(string?, long)>("SELECT player, until FROM chat_pass WHERE digest = @digest AND until > @now",
            new { digest = Secret.Digest(password), now });
        return player != null && nick == "user-" + Players.NameOf(db, player)
            ? (player, until < now + ReconnectTimeout - ExtensionInterval)
            : (null, false);
    }

    /// <summary>Makes the password last longer, so that the player can come back after a lost connection.</summary>
    public static void Extend(Db db, long now, string password) =>
        db.Execute("UPDATE chat_pass SET until = @until WHERE digest = @digest", new { digest = Secret.Digest(password), until = now + ReconnectTimeout });
}
