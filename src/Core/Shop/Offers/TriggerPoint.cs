namespace Kestrova;

/// <summary>What makes an offer come up.</summary>
public enum TriggerPoint { NONE, PLACEMENT, LEVEL_UP, INSTALL_DATE, SESSION_COUNT, MISSION_UNLOCK }
