namespace Kestrova;

/// Follows the achievements of the whole game.
public static class GlobalAchievementManager
{
    public static void InitializeSelf() { }
    public static void ClearSelf() { }
}
