namespace Services;

/// How much a player may say to the others of his room: whoever says too much is to go, and not those who must hear it.
sealed class Pace(RoomClock clock)
{
    /// Messages. A large one counts as several: what four may say at once has place in the queue of the fifth. Games need ten.
    const int MostAtOnce = 100, MostASecond = 50, Large = 2 << 10;

    /// Milliseconds until anybody may say as much as who has just come.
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
