namespace Kestrova;

/// <summary>What the rest of the game asks of a match against others, while there is a connection to them.</summary>
public abstract class MatchClock : Component
{
    static readonly CurrentInstance<MatchClock> current = new();

    public static MatchClock? Current { get => current.Value; protected set => current.Value = value; }

    /// <summary>The match is played without the service.</summary>
    public bool IsOffline { get; set; }

    /// <summary>Seconds since the match began, the same for all players.</summary>
    public abstract float MatchTimeElapsed { get; }
}
