namespace Kestrova;

public enum FrenzyDangerLevel { LOW, MEDIUM, HIGH }
