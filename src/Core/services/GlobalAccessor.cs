namespace Kestrova;

/// What the whole program shares.
public sealed class GlobalAccessor
{
    static readonly PerGame<GlobalAccessor> self = new();

    public static GlobalAccessor Self => self.Value;

    /// Null before the player's progress is there.
    public IRudidDB? db;

    /// The platform's own list of achievements. A desktop has none.
    public IGameServices? gameAchievementServices;
}
