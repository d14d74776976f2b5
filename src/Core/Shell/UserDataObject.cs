namespace Kestrova;

/// <summary>Nothing in the game uses this. A player's line in a list of scores.</summary>
public sealed record UserDataObject(string username, int score, string key);
