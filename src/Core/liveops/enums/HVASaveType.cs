namespace Kestrova;

/// Nothing in the game uses this. Which progress a player went on with.
public enum HVASaveType { Local = 1, Cloud }
