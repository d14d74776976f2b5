namespace Services;

/// A player's place in a room. It is held for a while when he is lost.
sealed class Seat(int number, string nick, RoomLine line)
{
    const int LargestTable = 64 << 10;

    public int Number => number;
    public string Nick => nick;

    /// Gives the place back to him who had it, and to nobody else.
    public string Key { get; } = Secret.Key();

    public RoomTable Values { get; } = new(LargestTable);

    /// He doesn't get a new one by coming back.
    public Pace Pace { get; } = line.Pace;

    /// Nothing while he is lost.
    public RoomLine? Line { get; set; } = line;

    public long LostAt { get; set; }
    public long WroteAt { get; set; }

    /// Until then he can be turned away as one who comes too late.
    public long IsNewUntil { get; set; }

    public bool IsHere => Line != null;

    public void Say(byte[] message) => Line?.Say(message);
}
