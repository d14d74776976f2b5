namespace Kestrova;

/// Which progress a player went on with.
public enum HVASaveType { Local = 1, Cloud }
