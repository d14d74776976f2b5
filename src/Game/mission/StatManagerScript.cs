namespace Kestrova;

/// Counts the running mission's statistics.
public static class StatManagerScript
{
    /// 0 for what wasn't counted.
    public static float GetStat(string name) => 0;
}
