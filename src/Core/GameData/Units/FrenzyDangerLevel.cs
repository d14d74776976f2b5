namespace Kestrova;

/// <summary>How close the noise of the player's weapons is to calling the infected.</summary>
public enum FrenzyDangerLevel { LOW, MEDIUM, HIGH }
