namespace Kestrova;

/// <summary>Remembers how the player did in the last match.</summary>
public static class LastMatch
{
    const string Key = "LastMatchRank";

    /// <summary>The player's place, from 1; 0 before the first match.</summary>
    public static int Place { get => Prefs.GetInt(Key); set => Prefs.Set(Key, value); }
}
