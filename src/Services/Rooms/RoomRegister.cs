namespace Services;

/// <summary>Finds rooms when several programs share a store. Each program has its own rooms in memory, and sends players on to the rooms of the others.</summary>
public sealed class RoomRegister(Store store, TimeProvider time)
{
    /// <summary>Seconds for which a room is listed.</summary>
    const int ListingDuration = 30;

    /// <summary>Seconds after which an unchanged room is listed again.</summary>
    const int ListingInterval = 10;

    /// <summary>The address at which players reach the rooms of this very program. Empty when no other program shares its store.</summary>
    public string OwnAddress { get; set; } = "";

    long Now => time.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>
    /// Finds another program that has the room for this request, and returns its address. Null when this program has the room or may open it. A room that it
    /// may open is claimed for it, so that no other program opens the same one.
    /// </summary>
    internal Task<string?> FindOtherProgram(Rooms rooms, RoomConnection connection, string name, RoomMessage request)
    {
        if (OwnAddress == "" || request.Flag("here"))
            return Task.FromResult<string?>(null);   // 'here' is set by games that another program has sent to this one

        var game = connection.Game;
        var wish = RoomKind.FromValues(request.Table(request.Kind == "find" ? "match" : "p"));
        var id = Id(game, name);
        var kind = Kind(game, wish);
        return request.Kind switch
        {
            "find" when !rooms.HasRoomFor(connection, wish) => store.Read(db => FindWaitingHome(db, kind), connection.Sender),
            "create" when RequestedRoom.Read(request, isForFriends: false).IsVisible && !rooms.HasRoomFor(connection, wish) =>
                store.Write(db => FindWaitingHome(db, kind) ?? Claim(db, id, kind, waitingPlayers: 1), connection.Sender),
            "join" when !rooms.Has(game, name) => store.Write(db => Claim(db, id, kind, waitingPlayers: 0), connection.Sender),
            "back" when !rooms.Has(game, name) && Seat.GetServerAddress(request.Text("seat")) is { } serverAddress && serverAddress != OwnAddress =>
                Task.FromResult<string?>(serverAddress),
            _ => Task.FromResult<string?>(null),
        };
    }

    /// <summary>Whether a friends' code was given out, or a room has it. The first friend to enter opens the room.</summary>
    internal async ValueTask<bool> Knows(Rooms rooms, RoomConnection connection, string code) => rooms.Has(connection.Game, code)
        || await store.Read(db => RoomCodes.IsGiven(db, code, Now) || FindHome(db, Id(connection.Game, code)) != null, connection.Sender);

    /// <summary>Digests, since players choose the names.</summary>
    static string Id(string game, string name) => Secret.Digest($"{game}\n{RoomCodes.Key(name)}");

    static string Kind(string game, RoomKind kind) => Secret.Digest($"{game}\n{kind}");

    /// <summary>The other program that has the fullest waiting room of this kind; null if there is none. The column 'here' counts the players who wait.</summary>
    string? FindWaitingHome(Db db, string kind) => db.One<string>("""
        SELECT home FROM room WHERE kind = @kind AND here > 0 AND home <> @OwnAddress AND until >= @Now ORDER BY here DESC, id LIMIT 1
        """, new { kind, OwnAddress, Now });

    string? FindHome(Db db, string id) => db.One<string>("SELECT home FROM room WHERE id = @id AND home <> @OwnAddress AND until >= @Now", new { id, OwnAddress, Now });

    /// <summary>Claims a room for this program. Null on success, else the address of the program that has it.</summary>
    string? Claim(Db db, string id, string kind, int waitingPlayers)
    {
        Put(db, [[id, kind, waitingPlayers, OwnAddress, Now + ListingDuration]]);
        return FindHome(db, id);
    }

    /// <summary>Lists rooms. The rooms of another program stay as they are, as long as that program lives.</summary>
    void Put(Db db, IEnumerable<object[]> rooms) => db.InsertMany("room (id, kind, here, home, until)", rooms, $"""
        ON CONFLICT (id) DO UPDATE SET kind = excluded.kind, here = excluded.here, home = excluded.home, until = excluded.until
        WHERE room.home = excluded.home OR room.until < excluded.until - {ListingDuration}
        """);

    /// <summary>Lists the rooms that have changed, and from time to time the unchanged ones. Called once a second.</summary>
    internal async Task Publish(Rooms rooms)
    {
        if (OwnAddress == "")
            return;

        var now = Now;
        var changedRooms = rooms.GetAll().Select(room => (room.Game, room.Room, Here: room.Room.CountPlayersIfOpenTo(room.Room.Kind) ?? 0))
            .Where(room => room.Room.LastListed.Here != room.Here || now - room.Room.LastListed.At >= ListingInterval).ToList();
        if (changedRooms.Count == 0)
            return;

        await store.Write(db =>
        {
            Put(db, changedRooms.Select(room => new object[] { Id(room.Game, room.Room.Name), Kind(room.Game, room.Room.Kind), room.Here, OwnAddress, now + ListingDuration }));
            return true;
        });
        foreach (var (_, room, waitingPlayers) in changedRooms)
            room.LastListed = (waitingPlayers, now);
    }
}
