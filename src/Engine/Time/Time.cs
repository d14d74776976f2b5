namespace Engine;

/// <summary>The running game's clock. Game time stands still while the scale is 0; real time never does.</summary>
public static class Time
{
    public const float PhysicsStep = 1 / 60f;
    public const float SecondsPerFrame = 1 / 30f;

    static GameClock Clock => Game.Current.clock;

    public static float Now => (float)(Clock.Now / (double)GameClock.TicksPerSecond);
    public static float Delta => Clock.Delta;
    public static float RealNow => (float)(Clock.RealNow / (double)GameClock.TicksPerSecond);

    /// <summary>Real time in whole milliseconds, for clocks that run for days.</summary>
    public static long RealMillis => Clock.RealNow * 1000 / GameClock.TicksPerSecond;

    public static float RealDelta => Clock.RealDelta;
    public static long FrameCount => Clock.Frame;
    public static float Scale { get => Clock.Scale; set => Clock.Scale = Math.Clamp(value, 0, 100); }
}
