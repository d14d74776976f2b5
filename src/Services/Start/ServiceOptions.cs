namespace Services;

/// <summary>How the services run.</summary>
public sealed record ServiceOptions
{
    /// <summary>IP:PORT at which the services listen. Port 0 takes any free one.</summary>
    public string Address { get; init; } = "127.0.0.1:5077";

    /// <summary>The port of the chat. Unless set, the next one after that of <see cref="Address"/>.</summary>
    public int? ChatPort { get; init; }

    /// <summary>HOST:PORT under which players reach the chat of this very program, where several share a store.</summary>
    public string PublicChatAddress { get; init; } = "";

    /// <summary>ws://HOST:PORT/rooms, or wss, under which players reach the rooms of this very program, where several share a store.</summary>
    public string PublicRoomsAddress { get; init; } = "";

    /// <summary>The IP address of a proxy in front, which tells from where requests come. Nobody else is believed about that.</summary>
    public string Proxy { get; init; } = "";

    /// <summary>The folder for the services' own files. The standard folder is made only when it's needed: not every user has a home.</summary>
    public string Folder { get => field ??= ServicesFolder.Standard; init; }

    /// <summary>The connection to a PostgreSQL database. Null for an SQLite file in <see cref="Folder"/>.</summary>
    public string? Store { get; init; }

    /// <summary>The folder of the shipped tables and texts.</summary>
    public string Data { get; init; } = Path.Combine(AppContext.BaseDirectory, "data");

    /// <summary>Where the clock of the rooms begins, in milliseconds.</summary>
    public int RoomClock { get; init; } = 1000;

    public int MaxRooms { get; init; } = 10_000;

    /// <summary>
    /// Bytes that each part of the services may keep for all players together: rooms, waiting requests, unread replies, and unread messages of rooms and of
    /// the chat. A tenth of what the program may use.
    /// </summary>
    public long MemoryShare { get; init; } = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / 10;

    /// <summary>How long a player's connection to the rooms may take to close before it is cut off.</summary>
    public TimeSpan RoomCloseTimeout { get; init; } = TimeSpan.FromSeconds(2);

    /// <summary>How long a player who enters a room waits for each answer of the store. Their game gives up after 10 seconds of silence.</summary>
    public TimeSpan RoomStoreTimeout { get; init; } = TimeSpan.FromSeconds(3);

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Gets all that is logged, as the console does.</summary>
    public ILoggerProvider? Log { get; init; }
}
