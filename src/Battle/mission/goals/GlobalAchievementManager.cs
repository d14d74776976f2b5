namespace Kestrova;

/// Follows the achievements of the whole game.
public static class GlobalAchievementManager
{
    public static void InitializeSelf() { }

    /// Pays those that were reached in a mission.
    public static void CompleteAllRecentlyComplete() { }
    public static void ClearSelf() { }
}
