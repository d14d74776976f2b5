namespace Services;

/// <summary>Small things that players send each other by the game's own service: gifts, taunts, sabotage. They wait until they are taken.</summary>
static class Presents
{
    const int MaxShown = 100;
    const int MaxWaiting = 1000;
    const int MaxDataLength = 1024;

    sealed record Envelope(string type);

    public static void Map(GameEndpoints endpoints)
    {
        endpoints.Post("gifts/send_gift/", Send);
        endpoints.PostReadOnly("gifts/get_gifts/", call => new
        {
            gifts = call.Db.All<(long Id, string Data, string Sender)>(
                    "SELECT id, data, sender FROM present WHERE player = @Player ORDER BY id LIMIT @MaxShown", new { call.Player, MaxShown })
                .Select(present => new { id = $"{present.Id}", data = present.Data, sender = present.Sender }),
        });
        endpoints.Post("gifts/accept_gift/", call => Accept(call, [call.Fields["gift_id"] ?? ""]));
        endpoints.Post("gifts/accept_gifts/", call => Accept(call, call.Fields.GetAll("gift_ids")));
    }

    static object? Send(Call call)
    {
        var to = call.Fields["to"] ?? "";
        var data = call.Fields["data"] ?? "";
        if (!Players.Exists(call.Db, to) || data.Length > MaxDataLength || call.Fields.Json<Envelope>("data")?.type is not ("gift" or "taunt" or "sabotage"))
            throw GameEndpoints.CreateRefusal($"'to' must be a player, and 'data' a gift, taunt or sabotage of at most {MaxDataLength} characters.");

        Mailbox.EnforceMessageLimits(call, to, data.Length);
        if (call.Db.One<long>("SELECT count(*) FROM present WHERE player = @to", new { to }) >= MaxWaiting)
            throw GameEndpoints.CreateRefusal($"The player in 'to' has {MaxWaiting} presents waiting already.");

        call.Db.Execute("INSERT INTO present (player, sender, data) VALUES (@to, @Player, @data)", new { to, call.Player, data });
        return null;
    }

    /// <summary>Deletes presents that the game has received. A missing one was deleted by a request whose reply got lost.</summary>
    static object? Accept(Call call, IEnumerable<string> ids)
    {
        foreach (var id in ids)
            if (long.TryParse(id, out var number))
                call.Db.Execute("DELETE FROM present WHERE id = @number AND player = @Player", new { number, call.Player });

        return null;
    }
}
