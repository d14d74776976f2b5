namespace Engine;

/// <summary>Game time in whole ticks, so that no fraction ever brings a call a frame early or late.</summary>
sealed class GameClock
{
    public const int TicksPerSecond = 30_000;
    public const int TicksPerFrame = 1000;
    public const int TicksPerPhysicsStep = 500;

    long steppedUntil;

    public long Now;
    public long RealNow;
    public long Frame;
    public float Scale = 1;
    public float Delta;
    public float RealDelta;

    /// <summary>Real seconds since the start, from the host; a game without a window counts its frames instead.</summary>
    public Func<double>? RealSeconds;

    public static long Ticks(float seconds) => (long)Math.Round(seconds * (double)TicksPerSecond);

    public void NextFrame()
    {
        Frame++;
        var scaled = (long)MathF.Round(TicksPerFrame * Scale);
        Now += scaled;
        Delta = scaled / (float)TicksPerSecond;

        var real = RealSeconds is { } read ? (long)(read() * TicksPerSecond) : RealNow + TicksPerFrame;
        RealDelta = (real - RealNow) / (float)TicksPerSecond;
        RealNow = real;
    }

    /// <summary>Begins the next physics step. False if it isn't due in this frame.</summary>
    public bool TryBeginPhysicsStep()
    {
        if (steppedUntil + TicksPerPhysicsStep > Now)
            return false;

        steppedUntil += TicksPerPhysicsStep;
        return true;
    }
}
