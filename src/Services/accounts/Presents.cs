using System.Text.Json;

namespace Services;

/// <summary>Small things that players send each other by the game's own service: gifts, taunts, sabotage. They wait until they are taken.</summary>
static class Presents
{
    const int MostShown = 100;
    const int MostWaiting = 1000;
    const int Longest = 1024;

    sealed record Envelope(string type);

    public static void Map(GameWire to)
    {
        to.Change("gifts/send_gift/", Send);
        to.Read("gifts/get_gifts/", call => new
        {
            gifts = call.Db.All<(long Id, string Data, string Sender)>(
                    "SELECT id, data, sender FROM present WHERE player = @Player ORDER BY id LIMIT @MostShown", new { call.Player, MostShown })
                .Select(present => new { id = $"{present.Id}", data = present.Data, sender = present.Sender }),
        });
        to.Change("gifts/accept_gift/", call => Take(call, [call.Fields["gift_id"] ?? ""]));
        to.Change("gifts/accept_gifts/", call => Take(call, call.Fields.All.Where(field => field.Name == "gift_ids").Select(field => field.Value)));
    }

    static object? Send(Call call)
    {
        var to = call.Fields["to"] ?? "";
        var data = call.Fields["data"] ?? "";
        if (!Players.Exists(call.Db, to) || data.Length > Longest || call.Fields.Json<Envelope>("data")?.type is not ("gift" or "taunt" or "sabotage"))
            throw GameWire.Because($"'to' must be a player, and 'data' a gift, taunt or sabotage of at most {Longest} characters.");

        Mailbox.Count(call, to, data.Length);
        if (call.Db.One<long>("SELECT count(*) FROM present WHERE player = @to", new { to }) >= MostWaiting)
            throw GameWire.Because($"The player in 'to' has {MostWaiting} presents waiting already.");

        call.Db.Do("INSERT INTO present (player, sender, data) VALUES (@to, @Player, @data)", new { to, call.Player, data });
        return null;
    }

    /// <summary>Deletes presents that the game has received. A missing one was deleted by a request whose reply got lost.</summary>
    static object? Take(Call call, IEnumerable<string> ids)
    {
        foreach (var id in ids)
            if (long.TryParse(id, out var number))
                call.Db.Do("DELETE FROM present WHERE id = @number AND player = @Player", new { number, call.Player });

        return null;
    }
}
