namespace Kestrova;

/// <summary>Nothing in the game uses this. Which progress a player went on with.</summary>
public enum HVASaveType { Local = 1, Cloud }
