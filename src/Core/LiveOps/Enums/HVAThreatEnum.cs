namespace Kestrova;

/// <summary>Nothing in the game uses this.</summary>
public enum HVAThreatEnum { Infantry = 1, Vehicles, Tanks }
