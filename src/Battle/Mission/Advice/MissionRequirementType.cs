namespace Kestrova;

/// <summary>What a mission can ask for.</summary>
public enum MissionRequirementType { None = -1, WeaponGroup, FixedWeponPK, Zuvez }
