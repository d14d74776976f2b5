namespace Kestrova;

/// <summary>The kind of model that the hangar shows.</summary>
public enum ModelType { None = -1, Zuvez, Weapon }
