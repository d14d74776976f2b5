namespace Kestrova;

/// <summary>What the hangar exhibits.</summary>
public enum ModelType { None = -1, Zuvez, Weapon }
