namespace Kestrova;

/// What the rest of the game asks of a match against others, while there is a connection to them.
public abstract class MatchClock : Component
{
    static readonly CurrentInstance<MatchClock> current = new();

    public static MatchClock? Current { get => current.It; protected set => current.It = value; }

    /// The match is played without the service.
    public bool IsOffline { get; set; }

    /// Seconds since the match began, the same for all players.
    public abstract float MatchTimeElapsed { get; }
}
