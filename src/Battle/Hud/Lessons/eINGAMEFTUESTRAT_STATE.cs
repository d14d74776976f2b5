namespace Kestrova;

/// <summary>Whether the lessons of a mission still wait for their moment.</summary>
public enum eINGAMEFTUESTRAT_STATE { None = -1, START, END }
