namespace Kestrova;

/// What the crew remembers of the last match.
public static class LastMatch
{
    const string Key = "LastMatchRank";

    /// 0 before the first one.
    public static int Rank { get => Prefs.GetInt(Key); set => Prefs.Set(Key, value); }
}
