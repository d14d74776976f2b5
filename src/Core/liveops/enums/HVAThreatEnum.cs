namespace Kestrova;

/// Nothing in the game uses this.
public enum HVAThreatEnum { Infantry = 1, Vehicles, Tanks }
