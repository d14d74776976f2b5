namespace Kestrova;

/// <summary>How a grant of energy is counted: by units or by full pools.</summary>
public enum eEnergyRefillsTypes { None = -1, ENERGY_REFILLS_UNITS, ENERGY_REFILLS_MAX }
