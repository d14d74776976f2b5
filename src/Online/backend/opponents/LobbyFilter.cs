namespace Brevix;

/// What opponents should have about as much of as the user himself.
public enum LobbyFilter { LEVEL, RP, XP }
