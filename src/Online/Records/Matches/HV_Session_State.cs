namespace Kestrova;

/// <summary>Whether a side may still take revenge for a match.</summary>
public enum HV_Session_State { None, CanTakeRevenge, CannotTakeRevenge, RevengeTaken, RevengeTakenAgainst, Max }
