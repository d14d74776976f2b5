namespace Kestrova;

/// What the hangar exhibits.
public enum ModelType { None = -1, Zuvez, Weapon }
