namespace Services;

/// <summary>Lets players into the chat. The reply names a program, and the password with which the player logs in there.</summary>
static class ChatPass
{
    const int SecondsToUse = 60;
    const int SecondsToComeBack = 86400;

    public static void Map(BackendWire to) => to.GetAndChange($"chat/user/{BackendWire.User}/join", Access.Owner, call =>
    {
        var password = Secret.Key();
        var name = Players.NameOf(call.Db, call.Player);
        call.Db.Do("INSERT INTO chat_pass (digest, player, until) VALUES (@digest, @Player, @until)",
            new { digest = Secret.Digest(password), call.Player, until = call.Now + SecondsToUse });
        var clan = Clans.MemberOfAny(call.Db, Clans.Clan, call.Player)?.Clan;
        var asked = call.Fields.All.Where(field => field.Name == "sess_id").Select(field => "#" + field.Value.TrimStart('#'));
        return new
        {
            connect = new
            {
                server = call.Realm.Programs.ChatAddress(call, clan ?? ""),
                auth = new { username = name, password, nick = "user-" + name },
                channels = new[] { ChatChannel.OfAll(call.Realm), clan == null ? "" : "#" + clan }.Concat(asked)
                    .Where(channel => ChatChannel.IsOpenTo(call.Db, call.Realm, channel, call.Player)).Distinct(),
            },
        };
    });

    /// <summary>The player to whom the password and the nick belong, or null. The password then lasts longer, to come back after a lost connection.</summary>
    public static string? Use(Db db, long now, string password, string nick)
    {
        var with = new { digest = Secret.Digest(password), now, until = now + SecondsToComeBack };
        if (db.One<string>("SELECT player FROM chat_pass WHERE digest = @digest AND until > @now", with) is not { } player
            || nick != "user-" + Players.NameOf(db, player))
            return null;

        db.Do("UPDATE chat_pass SET until = @until WHERE digest = @digest", with);
        return player;
    }
}
