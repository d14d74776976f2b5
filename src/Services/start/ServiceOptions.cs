namespace Services;

/// How the services run.
public sealed record ServiceOptions
{
    /// IP:PORT at which the services listen. Port 0 takes any free one.
    public string Address { get; init; } = "127.0.0.1:5077";

    /// The port of the chat. Unless set, the next one after that of 'Address'.
    public int? ChatPort { get; init; }

    /// HOST:PORT under which players reach the chat of this very program, where several share a store.
    public string PublicChat { get; init; } = "";

    /// ws://HOST:PORT/rooms, or wss, under which players reach the rooms of this very program, where several share a store.
    public string PublicRooms { get; init; } = "";

    /// The IP address of a proxy in front, which tells from where requests come. Nobody else is believed about that.
    public string Proxy { get; init; } = "";

    /// The folder for the services' own files. The standard folder is made only when it's needed: not every user has a home.
    public string Folder { get => field ??= LocalPlace.Standard; init; }

    /// The connection to a PostgreSQL database. Null for an SQLite file in 'Folder'.
    public string? Store { get; init; }

    /// The folder of the shipped tables and texts.
    public string Data { get; init; } = Path.Combine(AppContext.BaseDirectory, "data");

    /// Where the clock of the rooms begins, in milliseconds.
    public int RoomClock { get; init; } = 1000;

    public int MostRooms { get; init; } = 10_000;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// Gets all that is logged, as the console does.
    public ILoggerProvider? Log { get; init; }
}
