namespace Kestrova;

/// <summary>Whether a friend plays this game at all, not whether they play now. Also says which friends to fetch.</summary>
public enum HV_Friend_Status { None = -1, All, Playing, NonPlaying, Max }
