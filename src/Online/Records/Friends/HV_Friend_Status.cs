namespace Kestrova;

public enum HV_Friend_Status { None = -1, All, Playing, NonPlaying, Max }
