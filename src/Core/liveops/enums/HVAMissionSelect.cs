namespace Kestrova;

/// How far the player is on his way through a mission.
public enum HVAMissionSelect { NONE, SELECT, START, END }
