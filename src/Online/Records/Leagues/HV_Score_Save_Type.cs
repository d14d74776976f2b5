namespace Kestrova;

/// <summary>What a new score does to a player's entry on a board: it replaces the old score, or is added to it. Max does neither: it only ends the list.</summary>
public enum HV_Score_Save_Type { None, Replace, Add, Max }
