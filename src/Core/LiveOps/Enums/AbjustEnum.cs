namespace Kestrova;

/// <summary>Steps on the way into the online modes.</summary>
public enum AbjustEnum { PVP_Unlock, PVP_PlayMatch, LE_Unlock, LE_PlayMatch }
