/*
 * Lets players ask others for an item, answer such requests out of their own items, and send items
 * unasked. A request is one row in gift_request, with a row in gift_asked for each player who may
 * still answer it. Answer removes the player's gift_asked row and, on acceptance, raises the
 * request's given amount and calls Give; Send calls Give directly. Give moves the items, records a
 * row in gift and tells the receiver. Clan requests and gifts between clan members also go to the
 * clan's feed, and IsAnswered looks up the gift rows to check a feed entry.
 */
using System.Text.Json;

namespace Services;

/// <summary>Players ask each other for things, and give them out of their own.</summary>
static class GiftRequests
{
    const int MaxDays = 30;
    const int MaxRequestsPerMinute = 20;
    const int MaxQuantity = 999_999;

    /// <summary>Seconds for which expired requests are kept: games tell the clan's feed of a gift after they have given it.</summary>
    const int RetentionTime = 86400;

    /// <summary>
    /// A row of gift_request as it was when read. Given runs from 0 up to Wanted, and an update in
    /// the table doesn't change it here.
    /// </summary>
    sealed record Request(long Id, string Asker, string Item, long Wanted, long Given, long AskedAt, long Until);

    public static void Map(BackendEndpoints endpoints)
    {
        const string address = $"gifts/{BackendEndpoints.PlayerPath}";
        endpoints.Get(address + "/list", Access.PlayerInPath, List);
        endpoints.Post(address + "/request/new", Access.PlayerInPath, RequestItem);
        endpoints.Post(address + "/request/reply", Access.PlayerInPath, Answer);
        endpoints.Post(address + "/send", Access.PlayerInPath, Send);
    }

    /// <summary>
    /// Deletes expired requests, with the gifts for them and the players who were asked, and gifts that nobody has asked for. Returns whether there may be more.
    /// The newest rows stay, or SQLite would give their ids to the next ones.
    /// </summary>
    public static bool DeleteExpired(Db db, long now)
    {
        const string expired = "until < @before AND id < (SELECT max(id) FROM gift_request)";
        const string ofExpired = $"request IN (SELECT id FROM gift_request WHERE {expired})";
        var values = new { before = now - RetentionTime };
        // Rows that hang on a request go first, since they are found through it: without the
        // request, its gift_asked rows would match nothing and stay forever.
        var hasMore = db.DeleteBatch("gift_asked", "player, request", ofExpired, values);
        // Gifts that nobody asked for have request 0 and go whatever their age. The |= runs this
        // batch even when the first one has more to do.
        hasMore |= db.DeleteBatch("gift", "id", $"(request = 0 OR {ofExpired}) AND id < (SELECT max(id) FROM gift)", values);
        // Requests go when neither batch above has reported more, so no dependent row loses its
        // request.
        if (!hasMore)
            hasMore = db.DeleteBatch("gift_request", "id", expired, values);

        return hasMore;
    }

    /// <summary>An item as replies show it.</summary>
    static object ToFlatItem(string item, long quantity) => new { processed = false, auto_process = true, item, quantity };

    /// <summary>An item as the clan's feed shows it, one level deeper.</summary>
    static object ToNestedItem(string item, long quantity) => new { item = new { item, quantity } };

    /// <summary>The item in the field 'items', which a player asks for or gives. Only the first one counts, and it may lie deeper than it should.</summary>
    static (string Item, long Quantity)? ReadItem(Call call)
    {
        // A missing field and an empty list both give null, and the caller decides: RequestItem
        // and Send refuse, while Answer takes it as an offer of all that was wanted.
        if (call.Fields.Json<Dictionary<string, JsonElement>[]>("items") is not [var first, ..])
            return null;

        // Steps inwards until 'item' is no longer an object: {"item": {"item": "x", "quantity":
        // 2}} ends at the inner object, and a quantity beside the outer 'item' is ignored. Of
        // members with the same name the first counts, because ToDictionary would throw on the
        // second.
        while (first.TryGetValue("item", out var inner) && inner.ValueKind == JsonValueKind.Object)
            first = inner.EnumerateObject().DistinctBy(member => member.Name).ToDictionary(member => member.Name, member => member.Value);

        var item = Items.RequireItemId(call, first.GetValueOrDefault("item").ToString());
        // Going through text accepts both 5 and "5". A missing quantity becomes an empty text and
        // is refused, as are 0 and negative numbers, which would turn a gift into taking.
        if (!long.TryParse(first.GetValueOrDefault("quantity").ToString(), out var quantity) || quantity is <= 0 or > MaxQuantity)
            throw Refusal.BadRequest($"'quantity' must be 1 to {MaxQuantity}.");

        return (item, quantity);
    }

    static Refusal NoItem() => Refusal.BadRequest("'items' must name an item and its quantity.");

    static object List(Call call)
    {
        // A request leaves the list when it expires, when it is fully given, or when this player
        // has answered it, as Answer deletes the gift_asked row. What is shown is the rest: of 5
        // wanted with 2 given, 3.
        var open = call.Db.Each<Request>($"""
            SELECT id, asker, item, wanted, given, asked AS AskedAt, until FROM gift_request JOIN gift_asked ON request = id
            WHERE player = @Player AND until > @Now AND given < wanted ORDER BY request {(call.Fields["sort"] == "desc" ? "DESC" : "")}
            """, new { call.Player, call.Now });
        return new
        {
            requests = Friends.Page(call, open).ToList().ConvertAll(request => new
            {
                id = $"{request.Id}",
                user = PublicUser.Attributes(call.Db, request.Asker),
                expiry_time = new { timestamp = request.Until },
                extra = new[] { ToFlatItem(request.Item, request.Wanted - request.Given) },
            }),
        };
    }

    /// <summary>
    /// Writes the request, then one gift_asked row for each receiver except the asker. Clan members
    /// learn of it from one feed entry; others get a message each.
    /// </summary>
    static object RequestItem(Call call)
    {
        var (item, quantity) = ReadItem(call) ?? throw NoItem();
        // Stays null unless the clan is asked. Below, null therefore means messages, and a value
        // means the feed.
        var membership = call.Fields["request_from"] == "clan" ? Clans.MemberOfAny(call.Db, Clans.ClanKind, call.Player) ?? throw GroupRefusal.NotMember() : null;
        call.LimitRate("wishes " + call.Player, MaxRequestsPerMinute);
        var until = call.Now + call.Fields.GetNumber("expiry", 86400, 1, MaxDays * 86400);
        var id = call.Db.One<long>("""
            INSERT INTO gift_request (asker, item, wanted, given, asked, until) VALUES (@Player, @item, @quantity, 0, @Now, @until) RETURNING id
            """, new { call.Player, item, quantity, call.Now, until });
        var request = new Request(id, call.Player, item, quantity, 0, call.Now, until);
        // Distinct matters because a game may name a player twice, who would then get two rows and
        // two messages.
        foreach (var player in GetReceivers(call, membership).Distinct().Where(player => player != call.Player))
        {
            call.Db.Execute("INSERT INTO gift_asked (request, player) VALUES (@id, @player)", new { id, player });
            if (membership == null)
                Mailbox.SendInEventFormat(call, player, "gift_requested", new
                {
                    req_id = $"{id}",
                    from = DescribeSender(call),
                    extra = new[] { new { item, quantity } },
                    expiry_time = new { timestamp = until },
                });
        }

        if (membership != null)
            ClanFeed.Write(call, membership.Clan, "GIFT_REQUESTED", call.Player, new { request = ToFeedEntry(call, request) });

        return new { request_id = $"{id}", request = new { expiry_time = new { timestamp = until }, extra = new[] { ToFlatItem(item, quantity) } } };
    }

    /// <summary>
    /// For "clan" the membership must not be null, which RequestItem has ensured. "friends" and
    /// "users" work alike: the players in 'users' if there are some, otherwise all friends. Named
    /// players are looked up while the caller loops, so an unknown one is refused at that point.
    /// </summary>
    static IEnumerable<string> GetReceivers(Call call, Clans.Member? membership) => call.Fields["request_from"] switch
    {
        "clan" => Clans.Members(call.Db, membership!.Clan).Select(member => member.Player),
        "faction" => Clans.Members(call.Db, (Clans.MemberOfAny(call.Db, Clans.FactionKind, call.Player) ?? throw GroupRefusal.NotMember()).Clan)
            .Select(member => member.Player),
        "friends" or "users" => Friends.ReadPlayers(call, "users") is { } users
            ? users.Select(user => Players.Find(call.Db, user.mode, user.id) ?? throw Refusal.NoProfile())
            : Friends.GetAll(call.Db, call.Player),
        _ => throw Refusal.BadRequest("'request_from' must be clan, faction, friends or users."),
    };

    static object DescribeSender(Call call)
    {
        var attributes = PublicUser.Attributes(call.Db, call.Player);
        return new { mode = "username", id = attributes["username"], attribs = attributes };
    }

    /// <summary>
    /// Shows the whole amount wanted, unlike List, which shows the rest. Both feed entries use it,
    /// so the one for a gift repeats the id and amount of the request.
    /// </summary>
    static object ToFeedEntry(Call call, Request request) => new
    {
        id = $"{request.Id}",
        expiry_time = new { timestamp = request.Until },
        req_time = new { timestamp = request.AskedAt },
        sender = PublicUser.ShowBrief(call.Db, request.Asker),
        extra = new[] { ToNestedItem(request.Item, request.Wanted) },
    };

    static object? Answer(Call call)
    {
        // Text that isn't a number becomes 0, which Give uses for "no request", and ends in the
        // refusal below.
        var id = long.TryParse(call.Fields["request_id"], out var number) ? number : 0;
        var request = call.Db.One<Request>("""
            SELECT id, asker, item, wanted, given, asked AS AskedAt, until FROM gift_request JOIN gift_asked ON request = id
            WHERE id = @id AND player = @Player AND until > @Now
            """, new { id, call.Player, call.Now }) ?? throw Refusal.NotFound("'request_id' must name a request to this player that is still open.");
        // Each asked player answers once: without this row the query above no longer finds the
        // request for them. Declining does nothing more.
        call.Db.Execute("DELETE FROM gift_asked WHERE request = @id AND player = @Player", new { id, call.Player });
        if (call.Fields["resp"] != "accept")
            return null;

        var (item, offered) = ReadItem(call) ?? (request.Item, request.Wanted);
        // Never gives more than is still wanted: with 5 wanted, 3 given and 4 offered, it is 2.
        // ReadItem allows no offer below 1, so 0 means that others have given everything already.
        var quantity = Math.Min(offered, request.Wanted - request.Given);
        if (item != request.Item || quantity == 0)
            throw Refusal.BadRequest("'items' must hold the item that was asked for, and more of it must still be wanted.");

        call.Db.Execute("UPDATE gift_request SET given = given + @quantity WHERE id = @id", new { quantity, id });
        var reply = Give(call, request.Asker, item, quantity, request.Id);
        // What counts is that both are in the same clan now, not how the request was made: a
        // request to friends can lead to a feed entry too.
        if (Clans.MemberOfAny(call.Db, Clans.ClanKind, call.Player) is { } member && Clans.MemberOf(call.Db, member.Clan, request.Asker) != null)
            ClanFeed.Write(call, member.Clan, "GIFT_RECEIVED", call.Player, new
            {
                request = ToFeedEntry(call, request),
                response = new
                {
                    id = $"{reply}",
                    reply_time = new { timestamp = call.Now },
                    respondent = PublicUser.ShowBrief(call.Db, call.Player),
                    extra = new[] { ToNestedItem(item, quantity) },
                },
            });

        return null;
    }

    /// <summary>Gives the item, and returns the gift's id. <paramref name="request"/> is 0 when nobody has asked for the gift.</summary>
    static long Give(Call call, string to, string item, long quantity, long request)
    {
        if (to == call.Player)
            Mailbox.EnforceMessageLimits(call, to, size: 0);   // messages to others are counted when they are sent

        // For a gift to oneself the two lines cancel out, but the gift is still recorded and
        // announced.
        Items.Add(call.Db, call.Player, item, -quantity);
        Items.Add(call.Db, to, item, quantity);
        var id = call.Db.One<long>("INSERT INTO gift (giver, receiver, request) VALUES (@Player, @to, @request) RETURNING id",
            new { call.Player, to, request });
        // Here 'req_id' is the id of the gift, not of the request that it answers.
        Mailbox.SendInEventFormat(call, to, "gift_received", new { req_id = $"{id}", from = DescribeSender(call), extra = new[] { new { item, quantity } } });
        return id;
    }

    sealed record FeedEntryData(RequestReference request);
    sealed record RequestReference(string id);

    /// <summary>Whether an entry for the clan's feed names a request for which the player has given something. <paramref name="data"/> is the entry's JSON.</summary>
    public static bool IsAnswered(Call call, string player, string data)
    {
        // An id that can't be read becomes -1 rather than 0, because 0 would match gifts that
        // nobody asked for.
        var posted = Fields.ParseJson<FeedEntryData>("data", data);
        return call.Db.One<long>("SELECT count(*) FROM gift WHERE giver = @player AND request = @id",
            new { player, id = long.TryParse(posted?.request.id, out var id) ? id : -1 }) > 0;
    }

    /// <summary>
    /// Each receiver gets the full quantity: 3 of an item to 2 players costs the sender 6. A player
    /// named twice gets it twice, and an empty 'to' gives an empty list.
    /// </summary>
    static object Send(Call call)
    {
        var (item, quantity) = ReadItem(call) ?? throw NoItem();
        var gifts = new List<object>();
        foreach (var user in Friends.ReadPlayers(call, "to") ?? [])
        {
            var receiver = Players.Find(call.Db, user.mode, user.id) ?? throw Refusal.NoProfile();
            var id = Give(call, receiver, item, quantity, request: 0);
            gifts.Add(new { id = $"{id}", extra = ToFlatItem(item, quantity), receiver = PublicUser.ShowBrief(call.Db, receiver) });
        }

        return new { gifts };
    }
}
