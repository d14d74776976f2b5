namespace Services;

/// How much a player may say to the others of his room: whoever says too much is to go, and not those who must hear it.
sealed class Pace(RoomClock clock)
{
    /// Messages. A large one counts as several.
    const int MostAtOnce = 100, MostASecond = 50, Large = 4 << 10;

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
