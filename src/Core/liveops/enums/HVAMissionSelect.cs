namespace Kestrova;

/// How far the player is on the way through a mission.
public enum HVAMissionSelect { NONE, SELECT, START, END }
