namespace Kestrova;

/// Everything that follows the player's achievements and challenges.
public static class StaticAchievementManager
{
    public static void Initialize() { }
    public static void ClearManagers() { }
}
