namespace Kestrova;

/// <summary>The player's rank in the last match.</summary>
public static class LastMatch
{
    const string Key = "LastMatchRank";

    /// <summary>0 before the first match.</summary>
    public static int Rank { get => Prefs.GetInt(Key); set => Prefs.Set(Key, value); }
}
