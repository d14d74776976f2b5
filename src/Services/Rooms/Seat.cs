namespace Services;

/// <summary>A player's place in a room. It is held for a while when the connection is lost.</summary>
sealed class Seat(int number, string nick, RoomConnection connection, string serverAddress)
{
    /// <summary>Bytes that a seat takes beside the player's values.</summary>
    const int OverheadBytes = 512;

    public int Number => number;
    public string Nick => nick;

    /// <summary>
    /// Gives the seat back to the player who had it, and to nobody else. It also names the program that has the room: if players could ask for that
    /// by the room's name, they could try out friends' codes.
    /// </summary>
    public string Key { get; } = $"{Secret.CreateKey()} {serverAddress}";

    /// <summary>The address of the program that a seat's key names. Null when it names none.</summary>
    public static string? GetServerAddress(string key) => key.Split(' ') is [_, { Length: > 0 } serverAddress] ? serverAddress : null;

    public RoomTable Values { get; } = new();

    /// <summary>The bytes that the seat takes.</summary>
    public int Size => OverheadBytes + Values.Size;

    /// <summary>Stays the same when the player comes back.</summary>
    public IncomingMessageLimiter IncomingMessageLimiter { get; } = connection.IncomingMessageLimiter;
    public string Address { get; } = connection.Address;
    public string LoggedInUser { get; } = connection.LoggedInUser;

    /// <summary>Null while the connection is lost.</summary>
    public RoomConnection? Connection { get; set; } = connection;

    public long LostAt { get; set; }
    public long LastActiveAt { get; set; }

    public bool IsHere => Connection != null;

    public void Send(byte[] message) => Connection?.Enqueue(message);
}
