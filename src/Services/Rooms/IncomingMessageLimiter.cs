namespace Services;

/// <summary>Limits how much a player sends to a room. A player who sends more is disconnected, before the queues of the others are full.</summary>
sealed class IncomingMessageLimiter(RoomClock clock)
{
    /// <summary>Messages at once. What four players may send at once fits into the queue of the fifth (<see cref="RoomConnection"/>).</summary>
    const int MaxBurst = 100;

    const int MaxPerSecond = 50;

    /// <summary>Messages that must be left when a player enters: honest games send ten at once then.</summary>
    const int MinAfterEntry = 20;

    /// <summary>Each time that a message has this many bytes, it counts as one more.</summary>
    const int LargeMessageBytes = 2 << 10;

    /// <summary>Milliseconds in which a used-up allowance is full again.</summary>
    public const int RefillMs = 1000 * MaxBurst / MaxPerSecond;

    double allowance = MaxBurst;
    long updatedAt = clock.ElapsedMs;

    public bool TryTake(int length)
    {
        Refill();
        allowance -= Cost(length);
        return allowance >= 0;
    }

    /// <summary>Counts the values that the others are sent when a player enters. A refusal costs nothing: otherwise, a game that tries again at once would never get in.</summary>
    public bool TryEnter(int length)
    {
        Refill();
        if (allowance < Cost(length) + MinAfterEntry)
            return false;

        allowance -= Cost(length);
        return true;
    }

    void Refill()
    {
        var now = clock.ElapsedMs;
        allowance = Math.Min(MaxBurst, allowance + (now - updatedAt) * MaxPerSecond / 1000.0);
        updatedAt = now;
    }

    static int Cost(int length) => 1 + length / LargeMessageBytes;
}
