namespace Kestrova;

/// <summary>The pools of energy.</summary>
public enum EnegyModeType { None = -1, DefaultMode, PVP }
