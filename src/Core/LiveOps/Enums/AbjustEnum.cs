namespace Kestrova;

/// <summary>A player's first steps into matches (PVP) and live events (LE), for reports.</summary>
public enum AbjustEnum { PVP_Unlock, PVP_PlayMatch, LE_Unlock, LE_PlayMatch }
