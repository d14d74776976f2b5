namespace Kestrova;

/// What the players of a match know of each other.
public sealed class PVP_MultiplayerData
{
    sealed class Switches
    {
        public bool Debug;
    }

    static readonly PerGame<Switches> switches = new();

    public eScreen currentScreen;

    /// Matches tell the log more.
    public static bool IsDebugEnabled { get => switches.Value.Debug; set => switches.Value.Debug = value; }

    /// The player's own milestones; none outside a match.
    public static PVP_PlayerTriggers? MyPlayerTriggers => null;
}
