namespace Kestrova;

/// Progress was made here and elsewhere since the two last agreed. There is the save of the services, none if it can't be read; the
/// token is for whoever overwrites it.
public sealed record ProgressDifference(Login Login, string Token, PlayerData? There);
