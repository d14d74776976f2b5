namespace Kestrova;

/// <summary>How far the player is on the way through a mission.</summary>
public enum HVAMissionSelect { NONE, SELECT, START, END }
