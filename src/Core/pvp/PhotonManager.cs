namespace Kestrova;

/// The connection to the other players of a match.
public sealed class PhotonManager
{
    static readonly PerGame<PhotonManager> instance = new();

    public static PhotonManager Instance => instance.Value;

    public static bool IsInitialized => false;
    public static bool IsUserConnectedToRoom => false;
    public static bool IsOfflineMode => false;

    /// Seconds since the match began, alike for all.
    public float MatchTimeElapsed => 0;

    public ScreenData? CurrentScreen => null;

    public static bool SwitchToScreen(ScreenData screen) => false;
}
