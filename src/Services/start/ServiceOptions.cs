namespace Services;

/// How one of these programs runs.
public sealed record ServiceOptions
{
    /// Where it listens. A port of 0 takes any that is free.
    public string Address { get; init; } = "127.0.0.1:5077";

    /// Of the chat. Unless set, the one behind that of the address.
    public int? ChatPort { get; init; }

    /// HOST:PORT under which players reach the chat of this very program, where several share a store.
    public string PublicChat { get; init; } = "";

    /// ws://HOST:PORT/rooms, or wss, under which players reach the rooms of this very program, where several share a store.
    public string PublicRooms { get; init; } = "";

    /// The address of a proxy in front, which tells from where requests come. Nobody else is believed that.
    public string Proxy { get; init; } = "";

    /// Where its own files lie, unless the store is elsewhere. The standard one is made only when it's needed: not every user has a home.
    public string Folder { get => field ??= LocalPlace.Standard; init; }

    /// The connection to a PostgreSQL, or nothing for a file of SQLite in the folder.
    public string? Store { get; init; }

    /// The shipped tables and texts.
    public string Data { get; init; } = Path.Combine(AppContext.BaseDirectory, "data");

    /// Where the clock of the rooms begins, in milliseconds.
    public int RoomClock { get; init; } = 1000;

    public int MostRooms { get; init; } = 10_000;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// Hears all that is logged, beside the console.
    public ILoggerProvider? Log { get; init; }
}
