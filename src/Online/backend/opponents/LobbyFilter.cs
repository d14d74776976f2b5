namespace Brevix;

/// The value in which opponents should be close to the user.
public enum LobbyFilter { LEVEL, RP, XP }
