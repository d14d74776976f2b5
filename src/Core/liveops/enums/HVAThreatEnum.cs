namespace Kestrova;

public enum HVAThreatEnum { Infantry = 1, Vehicles, Tanks }
