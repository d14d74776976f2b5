namespace Kestrova;

/// <summary>How far the player is with a mission: they have selected, started or ended it.</summary>
public enum HVAMissionSelect { NONE, SELECT, START, END }
