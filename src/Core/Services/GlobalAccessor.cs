namespace Kestrova;

/// <summary>What the whole program shares.</summary>
public sealed class GlobalAccessor
{
    static readonly PerGame<GlobalAccessor> self = new();

    public static GlobalAccessor Self => self.Value;

    /// <summary>The game's server. Null before the player's progress is there.</summary>
    public IRudidDB? db;

    /// <summary>The platform's own list of achievements. A desktop has none.</summary>
    public IGameServices? gameAchievementServices;
}
