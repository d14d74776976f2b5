namespace Kestrova;

/// What a player may be; his "roles" are their names with commas.
public enum HV_Role_Type { None, Normal, Bot, Admin, Test, Guest, Max }
