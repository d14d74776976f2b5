namespace Brevix;

/// <summary>The value in which opponents should be close to the user.</summary>
public enum LobbyFilter { LEVEL, RP, XP }
