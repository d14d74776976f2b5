using System.Text.Json;

namespace Services;

/// Where rooms live when several programs share a store. Each has its own in memory, and sends on whoever asks for one of another.
public sealed class RoomRegister(Store store, TimeProvider time)
{
    const int SecondsKnown = 30, SecondsBetween = 10;

    /// Where players reach the rooms of this very program. Without it, it has them to itself.
    public string Own { get; set; } = "";

    long Now => time.GetUtcNow().ToUnixTimeSeconds();

    /// The address of the program that has what he asks for, unless this one has it or may open it under that name.
    internal async ValueTask<string?> Elsewhere(Rooms rooms, RoomLine line, string name, RoomMessage request)
    {
        if (Own == "" || request.Flag("here"))
            return null;
        var game = line.Game;
        var wish = RoomKind.Of(request.Table(request.Kind == "find" ? "match" : "p"));
        var (id, kind) = (Id(game, name), Kind(game, wish));
        return request.Kind switch
        {
            "find" when !rooms.Welcomes(line, wish) => await store.Read(db => Waiting(db, kind), line.Sender),
            "create" when RoomPlan.Read(request, isNamed: false).IsVisible && !rooms.Welcomes(line, wish) =>
                await store.Write(db => Waiting(db, kind) ?? Take(db, id, kind, here: 1), line.Sender),
            "join" when !rooms.Has(game, name) => await store.Write(db => Take(db, id, kind, here: 0), line.Sender),
            "back" when !rooms.Has(game, name) && Seat.Home(request.Text("seat")) is { } home && home != Own => home,
            _ => null,
        };
    }

    /// Whoever comes first opens a friends' room, but not one of which nobody has ever told him.
    internal async ValueTask<bool> Knows(Rooms rooms, RoomLine line, string code) => rooms.Has(line.Game, code)
        || await store.Read(db => RoomCodes.IsGiven(db, code, Now) || Home(db, Id(line.Game, code)) != null, line.Sender);

    /// Digests: players choose the names, and no sign in them may trouble the store.
    static string Id(string game, string name) => Secret.Digest($"{game}\n{RoomCodes.Key(name)}");

    static string Kind(string game, RoomKind kind) => Secret.Digest($"{game}\n{kind}");

    string? Waiting(Db db, string kind) => db.One<string>("""
        SELECT home FROM room WHERE kind = @kind AND here > 0 AND home <> @Own AND until >= @Now ORDER BY here DESC, id LIMIT 1
        """, new { kind, Own, Now });

    string? Home(Db db, string id) => db.One<string>("SELECT home FROM room WHERE id = @id AND home <> @Own AND until >= @Now", new { id, Own, Now });

    /// Nothing when it is ours now.
    string? Take(Db db, string id, string kind, int here)
    {
        Put(db, [[id, kind, here, Own, Now + SecondsKnown]]);
        return Home(db, id);
    }

    /// What another program has stays as it is, as long as that one lives.
    void Put(Db db, IEnumerable<object[]> rooms) => db.Fill("room (id, kind, here, home, until)", rooms, $"""
        ON CONFLICT (id) DO UPDATE SET kind = excluded.kind, here = excluded.here, home = excluded.home, until = excluded.until
        WHERE room.home = excluded.home OR room.until < {Now}
        """);

    /// Once a second: the others learn what has changed here, and from time to time that the rest is still there.
    internal async Task Publish(Rooms rooms)
    {
        if (Own == "")
            return;
        var now = Now;
        var news = rooms.All().Select(room => (room.Game, room.Room, Here: room.Room.Welcomes(room.Room.Kind) ?? 0))
            .Where(room => room.Room.Told.Here != room.Here || now - room.Room.Told.At >= SecondsBetween).ToList();
        if (news.Count == 0)
            return;
        await store.Write(db =>
        {
            Put(db, news.Select(room => new object[] { Id(room.Game, room.Room.Name), Kind(room.Game, room.Room.Kind), room.Here, Own, now + SecondsKnown }));
            return true;
        });
        foreach (var (_, room, here) in news)
            room.Told = (here, now);
    }
}
