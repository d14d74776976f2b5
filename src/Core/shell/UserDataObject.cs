namespace Kestrova;

/// A player's line in a list of scores.
public sealed record UserDataObject(string username, int score, string key);
