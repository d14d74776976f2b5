namespace Kestrova;

/// Where in the game an offer comes up.
public enum Placement { NONE, FTUE_END, HOME_SCREEN }
