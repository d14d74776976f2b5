namespace Kestrova;

/// The server on which players meet: what is asked of it, and what it answers. Nobody is logged in yet.
public static class HV_AsyncMultiplayer
{
    /// The server can't do what was asked: a code, a message and the tag of whoever asked.
    public static readonly Signal<int, string, string> OnServerErrorEvent = new(), OnNetworkFailureEvent = new(),
        OnCurrentTimeFailureEvent = new();

    public static readonly Signal<string, string> OnServerUnderMaintenanceEvent = new();

    public static bool IsInitialized => false;
    public static bool bIsLoggedIn => false;
    public static string userName => "";

    public static void Logout() { }
    public static void GetRunningLeagues_HV(string? tag) { }
    public static void UpdateProfileScores(string userName, Dictionary<string, string> scores, string? leagueId, string? tag) { }
}
