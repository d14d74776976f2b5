namespace Services;

/// A player's place in a room. It is held for a while when he is lost.
sealed class Seat(int number, string nick, RoomLine line, string home)
{
    const int LargestTable = 64 << 10;

    public int Number => number;
    public string Nick => nick;

    /// Gives the place back to him who had it, and to nobody else. It also knows the way to the program that has the room: whoever asked for it by
    /// the room's name could try out friends' codes.
    public string Key { get; } = $"{Secret.Key()} {home}";

    /// Nothing when the key isn't one.
    public static string? Home(string key) => key.Split(' ') is [_, { Length: > 0 } home] ? home : null;

    public RoomTable Values { get; } = new(LargestTable);

    /// He doesn't get a new one by coming back.
    public Pace Pace { get; } = line.Pace;
    public string Address { get; } = line.Address;

    /// Nothing while he is lost.
    public RoomLine? Line { get; set; } = line;

    public long LostAt { get; set; }
    public long WroteAt { get; set; }

    /// The number of its last turn as master, counted over the room. 0 before the first.
    public int Turn { get; set; }

    /// Until then he can be turned away as one who comes too late.
    public long IsNewUntil { get; set; }

    public bool IsHere => Line != null;

    public void Say(byte[] message) => Line?.Say(message);
}
