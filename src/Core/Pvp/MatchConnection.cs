namespace Kestrova;

/// <summary>The connection to a match against others, for code that doesn't know the rooms: the match's time, and whether it is offline.</summary>
public abstract class MatchConnection : Component
{
    static readonly CurrentInstance<MatchConnection> current = new();

    public static MatchConnection? Current { get => current.Value; protected set => current.Value = value; }

    /// <summary>The match is played without the service.</summary>
    public bool IsOffline { get; set; }

    /// <summary>Seconds since the match began, the same for all players.</summary>
    public abstract float MatchTimeElapsed { get; }
}
