namespace Services;

/// <summary>Limits how much a player sends to a room. A player who sends more is disconnected, before the queues of the others are full.</summary>
sealed class Pace(RoomClock clock)
{
    /// <summary>Messages; every full <see cref="Large"/> bytes count as one more. What four players may send at once fits into the queue of the fifth (RoomLine).</summary>
    const int MostAtOnce = 100, MostASecond = 50, Large = 2 << 10;

    /// <summary>Milliseconds in which a used-up allowance is full again.</summary>
    public const int Pause = 1000 * MostAtOnce / MostASecond;

    double allowance = MostAtOnce;
    long at = clock.Ticks;

    public bool Allows(int length)
    {
        var now = clock.Ticks;
        allowance = Math.Min(MostAtOnce, allowance + (now - at) * MostASecond / 1000.0) - 1 - length / Large;
        at = now;
        return allowance >= 0;
    }
}
