namespace Kestrova;

/// Progress was made elsewhere since the two last agreed. 'There' is the save of the services, none if it can't be read; the token is
/// for whoever goes on from it or replaces it. The account is named when the player has just logged in to it. The note is a key of the
/// texts: where there is something new.
public sealed record ProgressDifference(Login Login, string Account, string Token, PlayerData? There, string Note)
{
    /// Nobody is asked the same twice in a row.
    public bool WasShown { get; set; }
}
