namespace Kestrova;

/// What the rest of the game asks of a match against others, while somebody holds a connection to them.
public abstract class MatchClock : Component
{
    static readonly CurrentInstance<MatchClock> current = new();

    public static MatchClock? Current { get => current.It; protected set => current.It = value; }

    /// Played without the service.
    public bool IsOffline { get; set; }

    /// Seconds since the match began, alike for all.
    public abstract float MatchTimeElapsed { get; }
}
