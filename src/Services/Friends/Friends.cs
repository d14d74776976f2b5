namespace Services;

/// <summary>A player's friends: players with whom they have agreed on it, and those whom their Zuvez account has added.</summary>
static class Friends
{
    const int DaysToAnswer = 30;
    const int MaxShown = 100;

    /// <summary>Players whom one request may name: each is looked up while all others wait, and may get a message.</summary>
    const int MaxNamed = 50;

    /// <summary>A player as games name them: <paramref name="mode"/> is the kind of the id, such as "username" or "email".</summary>
    public sealed record PlayerReference(string mode, string id);

    public static void Map(BackendEndpoints endpoints)
    {
        const string address = $"social/graph/{BackendEndpoints.PlayerPath}";
        endpoints.PostReadOnly(address + "/token", Access.Player, _ => null);   // Zuvez accounts are known here already, so no token is kept
        endpoints.Get(address, Access.PlayerInPath, call => new { friends = Page(call, GetAll(call.Db, call.Player)).Select(friend => Show(call.Db, friend)) });
        endpoints.Post(address + "/friend_requests", Access.PlayerInPath, SendRequests);
        endpoints.Get(address + "/friend_requests", Access.PlayerInPath, ShowRequests);
        endpoints.Post(address + "/friend_requests/reply", Access.PlayerInPath, Answer);
        endpoints.Post(address + "/friend_requests/unfriend", Access.PlayerInPath, call =>
        {
            var friend = RequirePlayer(call, "friend");
            call.Db.Execute("DELETE FROM friend WHERE player = @Player AND friend = @friend OR player = @friend AND friend = @Player",
                new { call.Player, friend });
            return null;
        });
    }

    /// <summary>The player whom the fields 'PREFIX:mode' and 'PREFIX:id' name.</summary>
    public static string RequirePlayer(Call call, string prefix) =>
        Players.Find(call.Db, call.Fields.RequireText(prefix + ":mode"), call.Fields.RequireText(prefix + ":id")) ?? throw Refusal.NoProfile();

    /// <summary>The players whom a field lists. Null when the field is missing or empty.</summary>
    public static PlayerReference[]? ReadPlayers(Call call, string field)
    {
        var players = call.Fields.Json<PlayerReference[]>(field);
        if (players?.Length > MaxNamed)
            throw Refusal.BadRequest($"'{field}' must name at most {MaxNamed} players.");

        return players;
    }

    /// <summary>The part of a list that the fields 'start' and 'limit' ask for. Nothing for friends who don't play, since the services know none.</summary>
    public static IEnumerable<T> Page<T>(Call call, IEnumerable<T> all) =>
        call.Fields["show"] == "unregistered"
            ? []
            : all.Skip(call.Fields.GetNumber("start", 0, 0, int.MaxValue)).Take(call.Fields.GetNumber("limit", 100, 1, 100));

    /// <summary>Selects all friends of '@player': those who have accepted, and those whom the player's Zuvez account has added.</summary>
    public const string Query = """
        SELECT friend FROM friend WHERE player = @player
        UNION
        SELECT theirs.player FROM account own JOIN account_friend ON account = own.id JOIN account theirs ON friend = theirs.id
            JOIN profile ON profile.player = theirs.player WHERE own.player = @player
        """;

    public static List<string> GetAll(Db db, string player) => db.All<string>(Query + " ORDER BY 1", new { player });

    public static object Show(Db db, string friend)
    {
        var attributes = PublicUser.Attributes(db, friend);
        return new
        {
            mode = "username",
            id = attributes["username"],
            status = "registered",
            picture = new { data = new { url = attributes.GetValueOrDefault("picture_url") is { Length: > 0 } url ? (object)url : Reply.Null } },
            attribs = attributes,
            profile_scores = Scores.GetAll(db, friend),
        };
    }

    static object SendRequests(Call call)
    {
        var found = 0;
        var friends = GetAll(call.Db, call.Player).ToHashSet();
        foreach (var (mode, id) in ReadPlayers(call, "friends") ?? [])
            if (Players.Find(call.Db, mode, id) is { } friend && friend != call.Player)
            {
                found++;
                if (friends.Add(friend))
                    SendRequest(call, friend);
            }

        return new { found };
    }

    /// <summary>Sends a friend request. If the other player has sent one already, this accepts it.</summary>
    static void SendRequest(Call call, string friend)
    {
        if (FindOpenRequest(call, friend, call.Player) is { } theirs)
            Befriend(call, theirs, friend);
        else if (FindOpenRequest(call, call.Player, friend) == null)
        {
            var id = call.Db.One<long>("INSERT INTO friend_request (asker, asked, until) VALUES (@Player, @friend, @until) RETURNING id",
                new { call.Player, friend, until = call.Now + DaysToAnswer * 86400 });
            Mailbox.Send(call, friend, "friend_request", new { req_id = $"{id}", from = PublicUser.Attributes(call.Db, call.Player) });
        }
    }

    static long? FindOpenRequest(Call call, string asker, string asked) =>
        call.Db.One<long?>("SELECT id FROM friend_request WHERE asker = @asker AND asked = @asked AND until > @Now", new { asker, asked, call.Now });

    static object ShowRequests(Call call)
    {
        var requests = call.Db.All<(long Id, string Asker, long Until)>(
            "SELECT id, asker, until FROM friend_request WHERE asked = @Player AND until > @Now ORDER BY id LIMIT @MaxShown",
            new { call.Player, call.Now, MaxShown });
        return new
        {
            count = requests.Count,
            requests = requests.Select(request => new
            {
                id = $"{request.Id}",
                expiry = Reply.Date(request.Until),
                sender = PublicUser.ShowBrief(call.Db, request.Asker),
            }),
        };
    }

    static object? Answer(Call call)
    {
        var asker = RequirePlayer(call, "friend");
        if (FindOpenRequest(call, asker, call.Player) is not { } request || $"{request}" != call.Fields["req_id"])
            return GetAll(call.Db, call.Player).Contains(asker)
                ? null
                : throw Refusal.NotFound("'req_id' must name a request of this player that is still open.");

        if (call.Fields["reply"] == "accept")
            Befriend(call, request, asker);
        else
            call.Db.Execute("DELETE FROM friend_request WHERE id = @request", new { request });

        return null;
    }

    static void Befriend(Call call, long request, string friend)
    {
        call.Db.Execute("DELETE FROM friend_request WHERE id = @request", new { request });
        call.Db.Execute("INSERT INTO friend (player, friend) VALUES (@Player, @friend), (@friend, @Player) ON CONFLICT DO NOTHING",
            new { call.Player, friend });
    }
}
