namespace Kestrova;

/// <summary>The roles of a player. The attribute "roles" lists them, separated by commas.</summary>
public enum HV_Role_Type { None, Normal, Bot, Admin, Test, Guest, Max }
