namespace Kestrova;

/// The player's account for playing against others.
public static class HV_AsyncController
{
    static readonly PerGame<EventManager> events = new();

    public static EventManager EventManager => events.Value;

    public static void LogOut(bool bWithFBLogout) => HV_AsyncMultiplayer.Instance?.Logout();
}
