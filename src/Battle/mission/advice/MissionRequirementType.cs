namespace Kestrova;

/// What a mission can ask for.
public enum MissionRequirementType { None = -1, WeaponGroup, FixedWeponPK, Zuvez }
