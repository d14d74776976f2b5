namespace Kestrova;

/// The player's account for playing against others.
public static class HV_AsyncController
{
    public static void LogOut(bool bWithFBLogout) { }
}
