namespace Kestrova;

/// Progress was made here and elsewhere since the two last agreed. 'There' is the save of the services, none if it can't be read; the
/// token is for whoever replaces it. The account is named when the player has just logged in to it.
public sealed record ProgressDifference(Login Login, string Account, string Token, PlayerData? There);
