namespace Services;

/// <summary>What players are called and say about themselves.</summary>
static class Profiles
{
    const int MaxAttributes = 200;
    const int MaxNameLength = 100;
    const int MaxAttributeLength = 64 * 1024;
    const int MaxTotalAttributeLength = 1024 * 1024;

    /// <summary>Bytes of all that others see of a player.</summary>
    const int MaxPublicBytes = 16 * 1024;

    const string ChangedPrefix = "attrib:";

    /// <summary>Marks the values that the game has read before. If another machine has changed one of them since, the update is refused.</summary>
    const string KnownPrefix = "known:";

    const string Device = "device_id";

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Post($"profile/{BackendEndpoints.PlayerPath}/new", Access.Anybody, Create);
        endpoints.Post($"profile/{BackendEndpoints.PlayerPath}/login", Access.Anybody, Login);
        endpoints.GetWithSideEffects($"profile/{BackendEndpoints.PlayerPath}/logout", Access.PlayerInPath, call =>
        {
            LoginCookies.End(call);
            return null;
        });
        endpoints.Get($"profile/{BackendEndpoints.PlayerPath}", Access.Player, Show);
        endpoints.Post($"profile/{BackendEndpoints.PlayerPath}", Access.Player, Update);
    }

    /// <summary>
    /// Makes the player's profile. The password is their session key. The profile's first user name is the player's id; other names by which they can be
    /// found are theirs to choose.
    /// </summary>
    static object? Create(Call call)
    {
        if (SessionKeys.Owner(call.Db, call.Fields["password"] ?? "") is not { } player || !Players.Exists(call.Db, player)
            || (Players.MeansUserName(call["idKind"]) && call["id"] != player))
            throw Refusal.NotAllowed();

        if (Exists(call.Db, player))
            throw Refusal.ProfileExists();

        call.Db.Execute("INSERT INTO profile (player, joined) VALUES (@player, @Now)", new { player, call.Now });
        Players.AddIdentity(call.Db, player, "username", player);
        Players.AddIdentity(call.Db, player, call["idKind"], call["id"]);
        Write(call.Db, player, new() { ["username"] = player });
        Write(call.Db, player, call.Fields.WithPrefix(ChangedPrefix));
        LoginCookies.Begin(call, player);
        return null;
    }

    /// <summary>
    /// The key of the game's own login proves the player. An invalid key gets another refusal than a missing profile, for which the
    /// game makes a new one.
    /// </summary>
    static object? Login(Call call)
    {
        if (SessionKeys.Owner(call.Db, call.Fields["password"] ?? "") is not { } player || !Players.Exists(call.Db, player))
            throw Refusal.NotAllowed();

        if (Players.Find(call.Db, call["idKind"], call["id"]) != player || !Exists(call.Db, player))
            throw Refusal.NoProfile();

        LoginCookies.Begin(call, player);
        return null;
    }

    static bool Exists(Db db, string player) =>
        db.One<string>("SELECT player FROM profile WHERE player = @player", new { player }) != null;

    static object Show(Call call)
    {
        var player = Players.Find(call.Db, call["idKind"], call["id"]) ?? throw Refusal.NoProfile();
        var isOwn = player == call.Player;
        var (joined, isBot) = call.Db.One<(long, long)>(
            "SELECT joined, is_bot FROM profile JOIN player ON player.id = profile.player WHERE player = @player", new { player });
        return new
        {
            joined = Reply.Date(joined),
            login_status = isOwn ? "online" : null,
            brevix_id = isOwn ? player : null,
            is_bot = isBot != 0,
            deleted = false,
            locked = false,
            attribs = isOwn ? Attributes(call.Db, player) : PublicUser.Attributes(call.Db, player),
            profile_scores = Scores.GetAll(call.Db, player),
            active_sessions = isOwn ? OpenSessions.Show(call.Db, player) : [],
            wallet = isOwn ? new { currencies = Wallets.GetAll(call.Db, player) } : null,
            groups = isOwn ? Clans.GetPlayerGroups(call.Db, player) : null,
        };
    }

    static object? Update(Call call)
    {
        var player = Players.Find(call.Db, call["idKind"], call["id"]);
        var changes = call.Fields.WithPrefix(ChangedPrefix);
        if (player == call.Player)
        {
            var before = Attributes(call.Db, player);
            if (call.Fields.WithPrefix(KnownPrefix).Any(expected => before.GetValueOrDefault(expected.Key, "") != expected.Value))
                throw Refusal.ProfileChanged();

            Write(call.Db, player, changes);
        }
        else if (player == null || !TryReleaseDevice(call, player, changes))
            throw Refusal.NotAllowed();

        return null;
    }

    /// <summary>Lets the caller clear the device in the profile that had it before. False for any other change of somebody else's profile.</summary>
    static bool TryReleaseDevice(Call call, string player, Dictionary<string, string> changes)
    {
        if (changes is not { Count: 1 } || changes.GetValueOrDefault(Device) != "")
            return false;

        var device = Attribute(call.Db, player, Device);
        if (device is null or "" || device != Attribute(call.Db, call.Player, Device))
            return false;

        Write(call.Db, player, changes);
        return true;
    }

    public static Dictionary<string, string> Attributes(Db db, string owner) =>
        db.All<(string Name, string Value)>("SELECT name, value FROM attribute WHERE owner = @owner ORDER BY name", new { owner })
            .ToDictionary(a => a.Name, a => a.Value);

    public static string? Attribute(Db db, string owner, string name) =>
        db.One<string>("SELECT value FROM attribute WHERE owner = @owner AND name = @name", new { owner, name });

    static int GetWrittenSize(string name, string value) => Reply.Size(name) + Reply.Size(value) + 2;   // ":" and ","

    /// <summary>Writes attributes. The game sends all of them at each login, so one for which <see cref="MaxPublicBytes"/> leaves no room is left out, not refused.</summary>
    public static void Write(Db db, string player, Dictionary<string, string> changes)
    {
        var shown = PublicUser.Attributes(db, player);
        var freeBytes = MaxPublicBytes - Reply.Size(shown);
        foreach (var (name, text) in changes)
        {
            if (name is "" or "id" or "tag" || name.Length > MaxNameLength || text.Length > MaxAttributeLength)   // groups have an id and a tag
                throw Refusal.BadRequest(
                    $"An attribute's name must have 1 to {MaxNameLength} characters and not be 'id' or 'tag'. Its value must have at most {MaxAttributeLength}.");

            var value = PublicUser.IsNameAttribute(name) ? Names.Sanitize(text) : text;
            if (PublicUser.IsShown(name))
            {
                var addedBytes = GetWrittenSize(name, value) - (shown.TryGetValue(name, out var before) ? GetWrittenSize(name, before) : 0);
                if (addedBytes > 0 && addedBytes > freeBytes)
                    continue;

                shown[name] = value;
                freeBytes -= addedBytes;
            }

            if (Players.IsIdentity(name))
                Players.ReplaceIdentity(db, player, name, value);

            db.Execute("""
                INSERT INTO attribute (owner, name, value) VALUES (@player, @name, @value)
                ON CONFLICT (owner, name) DO UPDATE SET value = @value
                """, new { player, name, value });
        }

        var (count, length) = db.One<(long, long)>("SELECT count(*), coalesce(sum(length(value)), 0) FROM attribute WHERE owner = @player", new { player });
        if (count > MaxAttributes || length > MaxTotalAttributeLength)
            throw Refusal.Limit($"A player can have at most {MaxAttributes} attributes, of {MaxTotalAttributeLength} characters together.");
    }
}
