namespace Kestrova;

/// Whether the lessons of a mission still wait for their moment.
public enum eINGAMEFTUESTRAT_STATE { None = -1, START, END }
