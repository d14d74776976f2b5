namespace Kestrova;

/// Steps on the way into the online modes.
public enum AbjustEnum { PVP_Unlock, PVP_PlayMatch, LE_Unlock, LE_PlayMatch }
