namespace Kestrova;

/// <summary>What the whole program shares.</summary>
public sealed class GlobalAccessor
{
    static readonly PerGame<GlobalAccessor> self = new();

    public static GlobalAccessor Self => self.Value;

    /// <summary>The client of the game's server, not a database. Null before the player's progress is loaded.</summary>
    public IRudidDB? db;

    /// <summary>The platform's own list of achievements. A desktop has none.</summary>
    public IGameServices? gameAchievementServices;
}
