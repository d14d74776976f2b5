namespace Kestrova;

/// What the whole program shares.
public sealed class GlobalAccessor
{
    static readonly PerGame<GlobalAccessor> self = new();

    public static GlobalAccessor Self => self.Value;

    /// None without a server.
    public IRudidDB? db;
}
