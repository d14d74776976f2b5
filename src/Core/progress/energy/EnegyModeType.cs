namespace Kestrova;

/// The pools of energy.
public enum EnegyModeType { None = -1, DefaultMode, PVP }
