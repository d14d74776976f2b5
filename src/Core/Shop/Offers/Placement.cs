namespace Kestrova;

/// <summary>Where in the game an offer comes up.</summary>
public enum Placement { NONE, FTUE_END, HOME_SCREEN }
