namespace Kestrova;

/// The player's rank in the last match.
public static class LastMatch
{
    const string Key = "LastMatchRank";

    /// 0 before the first match.
    public static int Rank { get => Prefs.GetInt(Key); set => Prefs.Set(Key, value); }
}
